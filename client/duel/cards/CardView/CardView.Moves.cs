using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Chooses how a move is shown, and plays the moves that are no flight.</content>
public sealed partial class CardView
{
    private const CardLocation Graves = CardLocation.Grave | CardLocation.Removed;
    private const double VanishSeconds = 0.2, AppearSeconds = 1.25;

    internal Task MoveAsync(CardMove move)
    {
        var (from, to) = (move.From, move.To);
        Interrupt();
        NotClickThis();
        if (parts is null) shown = from.InLocation(CardLocation.Deck) ? move.From with { position = CardPosition.FaceDownAttack } : from;
        if (IsUnseen(from, to))
        {
            shown = to;
            Rest();
            return Task.CompletedTask;
        }
        EnsureModel();
        face!.SetFace(card.data.Id > 0 ? card.data.Id : move.DataBefore.Id);
        face.ShowsThrough = false;
        shown = to;
        if (!to.InLocation(CardLocation.MonsterZone) || !IsFaceUpOnField) HideLabel();
        if (to.IsNowhere) return Vanish("SE_CARD_TOKEN_BREAK", "fxp_bff_tokese_001");
        if (from.InLocation(CardLocation.MonsterZone) && to.InLocation(CardLocation.Extra) && to.IsOverlay)
            return Vanish("SE_SUMMON_XYZ_MATERIAL", "XYZTrailFieldCard01");
        if (from.IsNowhere) return Appear();
        return Travel(from, Flight.Of(move.Cause, from, to));
    }

    /// <summary>True if the move shows nothing: a new order within a pile, or material that only follows its holder.</summary>
    private static bool IsUnseen(GPS from, GPS to) =>
        (!CardGeometry.ThisLocationShouldHaveModel(to) && from.location == to.location)
        || (from.IsOverlay && (to.IsReason(MoveReason.Rule) || to.InLocation(CardLocation.Extra)));

    private Task Vanish(string sound, string effect) => Animate((sequence, model) =>
    {
        Sounds.PlaySE(sound);
        table.PlayEffect(effect, Position, 2);
        sequence.Append(model.Pivot.ScaleTo(0, VanishSeconds).Eased(Ease.InQuad));
    });

    /// <summary>Lets a token, or a card that an effect brings from outside the duel, grow out of the light.</summary>
    private Task Appear() => Animate((sequence, model) =>
    {
        var isToken = card.data.Id == 0 || CardsManager.Get(card.data.Id).HasType(CardType.Token);
        var rest = RestPose;
        var start = isToken ? rest : rest with { Position = new(0, 30, -12) };
        Sounds.PlaySE(isToken ? "SE_CARD_TOKEN_SUMMON" : "SE_CARDCHEAT_APPEAR");
        table.PlayEffect(isToken ? "SummonToken01" : "CardCheatAppear", start.Position, 2);
        model.Set(start with { Scale = Vector3.Zero });
        sequence.AppendPause(0.25).Append(model.Pivot.ScaleTo(rest.Scale, 0.4).Eased(Ease.OutBack)).AppendPause(AppearSeconds - 0.65);
        if (!isToken) sequence.Append(model.MoveTo(rest, 0.4));
    });

    /// <summary>Moves the card out of a pile if it was in one, then by a summon's slam or a flight, then into a pile if it goes to one.</summary>
    private Task Travel(GPS from, Flight flight) => Animate((sequence, model) =>
    {
        var to = shown;
        if (from.InLocation(Graves)) SequenceFromGrave(sequence, model, from);
        PlayMaterialEffects(from, to);
        if (IsSummon(from, to))
        {
            SequenceSummon(sequence, model);
            return;
        }
        var isBroken = to.IsReason(MoveReason.Destroy) && from.InLocation(CardLocation.Hand | CardLocation.Onfield) && !from.IsOverlay;
        if (isBroken) Break(model, to);
        if (from.InLocation(CardLocation.Deck) && to.InLocation(CardLocation.Hand)) table.PlayDrawSound(RandomMoveSound());
        if (to.InLocation(Graves)) BeginEntering(to);
        SequenceFlight(sequence, model, isBroken ? flight with { Seconds = 0.4 } : flight);
        SequenceOverlay(sequence, model, from, to);
        if (to.InLocation(Graves)) SequenceToGrave(sequence, model, to);
    }, EndEntering);

    internal static bool IsSummon(GPS from, GPS to) => to.InLocation(CardLocation.MonsterZone) && !to.IsOverlay
        && ((to.IsReason(MoveReason.SpSummon) && !from.InLocation(CardLocation.MonsterZone))
            || (from.InLocation(CardLocation.Hand) && to.InPosition(CardPosition.FaceUp)));

    /// <summary>Lets the card burst; only a trail of light flies to the pile.</summary>
    private void Break(CardModel model, GPS to)
    {
        Sounds.PlaySE("SE_CARDBREAK_01");
        if (card.data.HasType(CardType.Token)) return;
        var isBanished = to.InLocation(CardLocation.Removed);
        table.PlayEffect(isBanished ? "fxp_exclude_001" : "fxp_cardbrk_bff_001", Position, 2);
        Attach(isBanished ? "fxp_exclude_brksol_trail_001" : "fxp_grave_brksol_trail_001", model.Transform, 0.6f);
        model.Plane.Scale = Vector3.Zero;
    }

    /// <summary>Lets the target of the last blow burst where it stands, since the duel ends before it would leave the table.</summary>
    public void Burst()
    {
        if (parts is null) return;
        Sounds.PlaySE("SE_CARDBREAK_01");
        table.PlayEffect("fxp_cardbrk_bff_001", Position, 2);
        parts.Node.Active = false;
    }

    /// <summary>Marks the zone that a tribute or summoning material leaves.</summary>
    private void PlayMaterialEffects(GPS from, GPS to)
    {
        var isMaterial = to.IsReason(MoveReason.Material) && CardGeometry.ThisLocationShouldHaveModel(from) && !to.InLocation(CardLocation.Onfield);
        var (effect, sound) = true switch
        {
            _ when isMaterial && to.IsReason(MoveReason.Ritual) => ("RitualTrailFieldCard01", "SE_SUMMON_RITUAL_MATERIAL"),
            _ when isMaterial && to.IsReason(MoveReason.Fusion) => ("FusionTrailFieldCard01", "SE_SUMMON_FUS_MATERIAL"),
            _ when isMaterial && to.IsReason(MoveReason.Synchro) =>
                ($"Synchro0{(card.data.HasType(CardType.Tuner) ? 0 : 1)}TrailFieldCard01", "SE_SUMMON_SYNC_MATERIAL"),
            _ when isMaterial && to.IsReason(MoveReason.Link) => ("LinkTrailFieldCard01", "SE_SUMMON_LINK_MATERIAL"),
            _ when to.IsReason(MoveReason.Release) => ("fxp_sacrifice_rls_001", "SE_SUMMON_ADVANCE"),
            _ => (null, ""),
        };
        Sounds.PlaySE(sound);
        if (effect is not null) table.PlayEffect(effect, Position, 2);
    }
}
