using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Shows a card in each battle position that it may take.</summary>
public sealed class PopupDuelPosition : PopupDuel
{
    private const float Spacing = 270, MinWidth = 820;

    [NotCopied]
    public int code { get; set; }

    /// <summary>Which of several monsters of that name is meant, from 1.</summary>
    [NotCopied]
    public int Number { get; set; }

    [NotCopied]
    public IReadOnlyList<CardPosition> Positions { get; set; } = [];

    public static string NameOf(CardPosition position) => position switch
    {
        CardPosition.FaceUpAttack => Loc.Text("Attack Position"),
        CardPosition.FaceDownAttack => Loc.Text("Face-down Attack"),
        CardPosition.FaceUpDefence => Loc.Text("Defense Position"),
        _ => Loc.Text("Face-down Defense"),
    };

    public override void InitializeSelections()
    {
        if (CardsManager.Find(code) is { Name: { } name })
            title!.Text = Loc.Text("{0}: {1}", Number > 1 ? $"{name} ({Number})" : name, Loc.Text("Choose a battle position"));
        window!.SizeDelta = window.SizeDelta with { X = Math.Max(MinWidth, Spacing * Positions.Count + 60) };
        foreach (var (index, position) in Positions.Index())
        {
            var choice = window.Node.AddView("UI/PopupDuelPositionItem");
            choice.Name = $"{position}";
            choice.Rect!.AnchoredPosition = choice.Rect.AnchoredPosition with { X = (index - (Positions.Count - 1) / 2f) * Spacing };
            ShowCard(choice.GetInChildren<CardRawImageHandler>().First(), position);
            var button = choice.Get<Button>()!;
            SetCaption(button, NameOf(position));
            button.Clicked.Add(_ => SendReturn((int)position));
            defaultSelect ??= button;
        }
    }

    private void ShowCard(CardRawImageHandler face, CardPosition position)
    {
        face.Transform.Angles = new Vector3(0, 0, (position & CardPosition.Defence) != 0 ? 90 : 0);
        if ((position & CardPosition.FaceUp) != 0) face.SetCard(code);
        else if (TextureManager.SleeveOf(0)?.GetTexture(Material.Picture) is { } sleeve) face.RawImage.Texture = sleeve;
        else face.SetCard(0);
    }
}
