using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>The status label of a face-up card: battle values, level, markers, materials, scale, counter, attribute and type.</summary>
public sealed class CardLabel : ElementObjectManager
{
    private const double changeTime = 0.6, FoldSeconds = 0.2;

    /// <summary>The room for ATK and DEF on their plate. That of a link monster is narrower.</summary>
    private const float PlateRoom = 7.2f, LinkPlate = 0.62f;

    private static readonly CardLinkMarker[] Markers =
    [
        CardLinkMarker.TopLeft, CardLinkMarker.Top, CardLinkMarker.TopRight, CardLinkMarker.Left,
        CardLinkMarker.Right, CardLinkMarker.BottomLeft, CardLinkMarker.Bottom, CardLinkMarker.BottomRight,
    ];

    private Tween? counting, folding;
    private Vector2 counted;

    /// <summary>What it shows; null while it is hidden.</summary>
    public LabelValues? Values { get; private set; }

    private static TextureContainer Icons => TextureManager.container;

    public void Show(LabelValues values)
    {
        var before = Values;
        Values = values;
        if (before is null) Unfold();
        var printed = CardsManager.Get(values.Code);
        ShowBattleValues(values, counts: before is { IsMonster: true } shown && shown.Code == values.Code);
        ShowLinkMarkers(values);
        ShowBadges(values, printed);
        ShowKinds(values, printed);
    }

    public void Hide()
    {
        if (Values is null) return;
        Values = null;
        folding?.Kill();
        folding = Transform.ScaleTo(0, FoldSeconds).Eased(Ease.OutCubic).OnComplete(() => Node.Active = false);
    }

    private void Unfold()
    {
        Node.Active = true;
        Transform.Scale = Vector3.Zero;
        folding?.Kill();
        folding = Transform.ScaleTo(1, FoldSeconds).Eased(Ease.OutCubic);
    }

    private void ShowBattleValues(LabelValues values, bool counts)
    {
        GetElement("CardAttackBody")!.Active = values.IsMonster;
        var side = Node.Theme.Color(values.IsOwn ? "cardNear" : "cardFar");
        GetElement<SpriteRenderer>("SideColor")!.Tint = GetElement<SpriteRenderer>("OwnerPlate")!.Tint = side;
        GetElement("Owner")!.Active = values.IsBetweenSides;
        GetElement<SpaceText>("OwnerText")!.Text = values.WatchedName ?? Loc.Text(values.IsOwn ? "You" : "Opponent");
        var width = values.IsLink ? LinkPlate : 1;
        GetElement("Plates")!.Transform.Scale = new(width, 1, 1);
        var text = GetElement<SpaceText>("TextPowerPoint")!;
        text.MaxWidth = PlateRoom * width;
        var target = new Vector2(values.Attack, values.Defense);
        counting?.Kill();
        if (counts && counted != target) counting = Tween.Between(counted, target, changeTime, Write).For(this);
        else Write(target);

        void Write(Vector2 now)
        {
            counted = now;
            // A float cannot hold the largest values exactly.
            text.Text = now == target ? values.BattleText(Node.Theme, values.Attack, values.Defense) : values.BattleText(Node.Theme, (int)now.X, (int)now.Y);
        }
    }

    private void ShowLinkMarkers(LabelValues values)
    {
        var root = GetElement("LinkMarkerRoot")!;
        root.Active = values is { IsMonster: true, IsLink: true };
        root.Transform.Angles = new(0, 0, values.IsOwn ? 0 : 180);
        for (var i = 0; i < Markers.Length; i++)
        {
            var marker = GetElement($"LinkMarker{i}")!;
            marker.Active = (values.LinkMarker & (int)Markers[i]) != 0;
            marker.Transform.Scale = new(values.IsDetailed ? 1.7f : 1);
        }
    }

    private void ShowBadges(LabelValues values, Card printed)
    {
        var isXyz = values.IsMonster && values.Has(CardType.Xyz);
        if (!values.IsMonster) Badge("CardLevel").Show(null);
        else if (values.IsLink) Badge("CardLevel").Show(Icons.linkRating, $"{BitOperations.PopCount((uint)values.LinkMarker)}");
        else Badge("CardLevel").Show(isXyz ? Icons.typeRank : Icons.typeLevel, LabelValues.Colored(Node.Theme, values.Level, printed.Level));
        Badge("MonsterMaterialsRoot").Show(isXyz ? Icons.xyzMaterial : null, $"{values.Materials}");
        Badge("TunerIconRoot").Show(values.IsMonster && values.Has(CardType.Tuner) ? Icons.tuner : null, isChanged: !printed.HasType(CardType.Tuner));
        Badge("CardCounter").Show(values.Counter.Count > 0 ? TextureManager.GetCardCounterIcon(values.Counter.Type) : null, $"{values.Counter.Count}");
        if (values.Scale is var (scale, isLeft))
            Badge("CardPendulumBody").Show(Icons.pendulumScale, LabelValues.Colored(Node.Theme, scale, isLeft ? printed.LScale : printed.RScale));
        else Badge("CardPendulumBody").Show(null);
    }

    private void ShowKinds(LabelValues values, Card printed)
    {
        var current = new Card { Type = values.Type, Attribute = values.Attribute, Race = values.Race };
        if (values.IsMonster)
        {
            var isKnown = values.Code > 0;
            ShowKind("CardAttribute", values.Attribute == 0 ? null : Icons.GetCardAttributeIcon(current, render: false),
                isKnown && values.Attribute != printed.Attribute);
            ShowKind("CardType", values.Race == 0 ? null : Icons.GetRaceIcon((uint)values.Race), isKnown && values.Race != printed.Race);
            return;
        }
        ShowKind("CardAttribute", values.Has(CardType.Trap) ? Icons.attributeTrap : Icons.attributeSpell, false);
        if (printed.HasType(CardType.Monster)) current.Type &= ~(int)(CardType.Ritual | CardType.Monster);
        ShowKind("CardType", Icons.GetCardSpellTrapTypeIcon(current), false);

        void ShowKind(string label, Sprite? icon, bool isChanged) => Badge(label).Show(isChanged || values.IsDetailed ? icon : null, isChanged: isChanged);
    }

    private CardBadge Badge(string label) => GetElement<CardBadge>(label)!;
}
