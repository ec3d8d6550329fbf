using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>What a resting card shows besides its face: label, close-up, highlights and marks.</content>
public sealed partial class CardView
{
    private static readonly Rgba Dimmed = new(0.5f, 0.5f, 0.5f, 1);

    private static readonly (CardAttribute Attribute, string Color)[] RimColors =
    [
        (CardAttribute.Light, "fxLight"), (CardAttribute.Dark, "fxDark"), (CardAttribute.Water, "fxWater"), (CardAttribute.Fire, "fxFire"),
        (CardAttribute.Earth, "fxEarth"), (CardAttribute.Wind, "fxWind"), (CardAttribute.Divine, "fxDivine"),
    ];

    private CardLabel? label;
    private (int Code, MeshRenderer? Figure)? closeup;
    private (string? Name, Node? Node) highlight, selectedMark, setMark;

    /// <summary>How a hint lifts the card. While there is one, the card's own highlights rest.</summary>
    public HintPose Hint { get; set; }

    /// <summary>Puts an effect on the card's face, where it moves with the card.</summary>
    public void Carry(Node effect)
    {
        effect.SetLayerOfAll(parts!.Turn.Node.Layer);
        effect.SetParent(parts.Turn.Node);
        effect.Transform.Position = new(0, 0.12f, 0);
    }

    /// <summary>The label's values; null while it is hidden.</summary>
    public LabelValues? Label => label?.Values;

    private bool IsFaceUpOnField => shown.IsOnField && shown.IsFaceUp;

    private void RefreshLooks()
    {
        face!.ShowsThrough = table.ShowsFaceDown && card.NeedShowFaceDownCard();
        face.Monochrome = card.Disabled ? 1 : 0;
        var isReady = table.ShowsFaceDown && card.setOverTurn && card.p.IsFaceDown;
        Mark(ref setMark, isReady && highlight.Name is null ? "fxp_bff_disquiet_001" : null); // two frames would mix their colors
        if (!IsFaceUpOnField) HideLabel();
        else if (table.ShowsLabels()) RefreshLabel();
        else HideNumbers();
    }

    private void RefreshHighlight()
    {
        var canAct = table.Glows(card) && !inAnimation && Hint == HintPose.None;
        var isGold = card.hightYellow && !table.KeepsEffect(card);
        parts!.Body.Tint = Hint == HintPose.Dimmed ? Dimmed : Rgba.White;
        Mark(ref highlight, !canAct ? null : isGold ? "fxp_HL_SPsom_001" : "fxp_HL_set_001");
        Mark(ref selectedMark, !canAct || !clicked ? null : isGold ? "fxp_HL_SPsom_sct_001" : "fxp_HL_set_sct_001");
    }

    /// <summary>Keeps the named effect around the card, or none.</summary>
    private void Mark(ref (string? Name, Node? Node) mark, string? name)
    {
        if (mark.Name == name) return;
        mark.Node?.Destroy();
        mark = (name, name is null ? null : AttachOnTop(name));
    }

    /// <summary>An effect that lies on whichever side of the card is up.</summary>
    private Node AttachOnTop(string effect, float seconds = 0)
    {
        var node = Attach(effect, parts!.Turn, seconds);
        var flip = RestPose.Turn.Z;
        (node.Transform.Position, node.Transform.Angles) = (new(0, flip == 0 ? 0.12f : -0.12f, 0), new(0, 0, flip));
        return node;
    }

    private void RefreshLabel()
    {
        var materials = card.data.HasType(CardType.Xyz) ? card.overlays.Count : 0;
        var (type, count) = card.cardCounters.Count > 0 ? card.cardCounters.First() : default;
        var values = LabelValues.Of(card.data, shown, table.MasterRule, materials, (type, count), table.ShowsDetails());
        if (values.IsBetweenSides) values = values with { WatchedName = table.Cast.WatchedName(values.IsOwn ? 0 : 1) };
        RefreshCloseup(values);
        label ??= DuelEffects.Make("DuelCardLabel", model).Get<CardLabel>();
        if (label is null || label.Values == values) return;
        if (label.Values is { IsMonster: true } before && before.Code == values.Code) PlayChange(before, values);
        label.Show(values);
        face!.IsLabeled = values.IsMonster;
    }

    private void HideLabel()
    {
        HideNumbers();
        HideCloseup();
    }

    private void HideNumbers()
    {
        label?.Hide();
        face?.IsLabeled = false;
    }

    private void PlayChange(LabelValues before, LabelValues now)
    {
        if (now.Attack > before.Attack) Play("SE_BUFF_ATTACK", "fxp_cardparm_up_001");
        if (now.Attack < before.Attack) Play("SE_DEBUFF_ATTACK", "fxp_cardparm_down_001");
        var printed = CardsManager.Get(now.Code);
        if ((now.Attribute != before.Attribute && now.Attribute != printed.Attribute) || (now.Race != before.Race && now.Race != printed.Race))
            Play("SE_BUFF_CHANGE", "fxp_cardparm_change_001");

        void Play(string sound, string effect)
        {
            Sounds.PlaySE(sound);
            table.PlayEffect(effect, Position, 1);
        }
    }

    private void RefreshCloseup(LabelValues values)
    {
        var isWanted = values.IsMonster && table.ShowsCloseups;
        if (!isWanted || closeup?.Code != values.Code) HideCloseup();
        if (!isWanted) return;
        if (closeup is null)
        {
            closeup = (values.Code, DuelEffects.Make("DuelCardCloseup", model).Get<MeshRenderer>());
            if (closeup.Value.Figure is { } loading) TextureManager.LoadCloseupAsync(values.Code, loading).Forget();
        }
        if (closeup.Value.Figure is not { Enabled: true } figure) return;
        var rim = RimColors.FirstOrDefault(row => card.data.IsAttribute(row.Attribute)).Color ?? "ivory";
        figure.Overrides.Set("_Color", table.Node.Theme.Color(rim));
        figure.Overrides.Set("_Monochrome", face!.Monochrome);
    }

    private void HideCloseup()
    {
        closeup?.Figure?.Node.Destroy();
        closeup = null;
    }
}
