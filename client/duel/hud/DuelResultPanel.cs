using Corvane3.Duel;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Kestrel.Tournament;

namespace Corvane3.UI;

/// <summary>Tells how the duel ended and why, and stays until the player goes on.</summary>
public sealed class DuelResultPanel : Component, IFlat
{
    public Label Headline { get; set; } = null!;

    public Label Reason { get; set; } = null!;

    /// <summary>The card that ended the duel, where one did.</summary>
    public Label Blow { get; set; } = null!;

    public Label ReplayNote { get; set; } = null!;

    /// <summary>The near side comes first, as in <see cref="Names"/>.</summary>
    public List<Picture> Faces { get; set; } = [];

    /// <summary>Smaller, beside the faces; only teams have them.</summary>
    public List<Picture> Partners { get; set; } = [];

    public List<Label> Names { get; set; } = [];

    public Node Scores { get; set; } = null!;

    /// <summary>Life points, damage, the biggest hit and the monsters of one side.</summary>
    public List<Label> Near { get; set; } = [];

    /// <inheritdoc cref="Near"/>
    public List<Label> Far { get; set; } = [];

    public Node ButtonSaveAs { get; set; } = null!;

    public Node ButtonSolution { get; set; } = null!;

    /// <summary>Leaves a puzzle, where the last button tries it again or goes on to the next.</summary>
    public Node ButtonBack { get; set; } = null!;

    /// <summary>The quiet button and the brass one, of which one is seen.</summary>
    public List<Node> ButtonAgain { get; set; } = [];

    /// <inheritdoc cref="ButtonAgain"/>
    public List<Node> ButtonContinue { get; set; } = [];

    /// <summary>What a result offers to do next.</summary>
    /// <param name="Again">The text of the button that plays once more; null hides it.</param>
    /// <param name="Continue">The text of the button that leaves the result; null hides it.</param>
    /// <param name="IsAgainFirst">The first button is the brass one, not the second. Both keep their places, for those who click without reading.</param>
    public sealed record Ways(string? Again, string? Continue, bool IsAgainFirst, bool HasSolution = false, bool HasBack = false);

    /// <param name="result">Null for those who only watched.</param>
    public void Show(string headline, string reason, KelCore.DuelResult? result, bool canSave, Ways ways)
    {
        Headline.Text = headline;
        Headline.Tint = Node.Theme.Color(result switch { KelCore.DuelResult.Win => "ready", KelCore.DuelResult.Lose => "refusal", _ => "brassLight" });
        SetLine(Reason, reason);
        SetReplayNote("");
        (ButtonSaveAs.Active, ButtonSolution.Active, ButtonBack.Active) = (canSave, ways.HasSolution, ways.HasBack);
        Offer(ButtonAgain, ways.Again, ways.IsAgainFirst);
        Offer(ButtonContinue, ways.Continue, !ways.IsAgainFirst);
        Node.Active = true;
        var group = Node.Get<CanvasGroup>()!;
        (group.Opacity, group.CatchesPointer) = (0, false);
        group.FadeTo(1, Node.Theme.Number("swing")).OnRealTime().OnComplete(() =>
        {
            group.CatchesPointer = true;
            SelectFirst();
        });
        Program.instance.kelcore.lastSelectable = null; // nor do arrow keys reach a button sooner
    }

    /// <summary>Shows both players as on their plates, and what they did if it was counted.</summary>
    public void ShowSides(PlayerPlate near, PlayerPlate far, DuelStatLine? counted)
    {
        foreach (var (side, plate) in new[] { near, far }.Index())
        {
            ShowFace(Faces[side], (plate.Avatar.Sprite, plate.Avatar.Material));
            Partners[side].Node.Active = false;
            Names[side].Text = plate.NameText.Text;
        }
        Scores.Active = counted is not null;
        if (counted is null) return;
        Fill(Near, counted.you);
        Fill(Far, counted.foe);
    }

    /// <summary>Comes after <see cref="ShowSides"/>, which has shown only those whose turn it was. They stay the first.</summary>
    public void ShowTeams(DuelCast cast)
    {
        foreach (var (side, name) in Names.Index())
        {
            var shown = cast.ActiveMember(side);
            name.Text = $"{cast.DisplayName(side, shown)}\n{cast.DisplayName(side, 1 - shown)}";
            ShowFace(Partners[side], cast.Face(side, 1 - shown));
        }
    }

    public void ShowBlow(string text) => SetLine(Blow, text);

    public void SetReplayNote(string note) => SetLine(ReplayNote, note);

    public void Hide() => Node.Active = false;

    /// <summary>It has come into full sight. A key that was pressed sooner was meant for what was there before.</summary>
    public bool IsSeen => Node.Active && Node.Get<CanvasGroup>()!.Opacity == 1;

    /// <summary>The brass button.</summary>
    public Control First => (ButtonAgain[1].Active ? ButtonAgain[1] : ButtonContinue[1]).Get<Control>()!;

    private static void ShowFace(Picture picture, (Sprite? Sprite, Material? Frame) face)
    {
        (picture.Sprite, picture.Material) = face;
        picture.Node.Active = face.Sprite is not null;
    }

    private static void SetLine(Label label, string text) => (label.Text, label.Node.Active) = (text, text.Length > 0);

    private static void Fill(List<Label> labels, DuelStatSide side)
    {
        int[] numbers = [side.lifeEnd, side.damageDealt, side.biggestHit, side.MonstersPlayed];
        foreach (var (label, number) in labels.Zip(numbers)) label.Text = $"{Math.Max(0, number)}";
    }

    private static void Offer(List<Node> button, string? text, bool isFirst)
    {
        foreach (var (look, node) in button.Index())
        {
            node.Active = text is not null && look == (isFirst ? 1 : 0);
            node.Get<SelectionButton>()!.SetButtonText(text ?? "");
        }
    }

    /// <summary>Keys and pad begin here, unless a line is being written or something lies over the result.</summary>
    private void SelectFirst()
    {
        if (Node.Active && UserInput.NeedDefaultSelect() && Program.instance.kelcore.NeedResponseInput()) First.Select();
    }
}
