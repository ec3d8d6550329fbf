using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Declared summons. The card has come by a move before.</content>
public sealed partial class DuelMessage
{
    private const double LandingTime = 1;
    private const double TokenLandingTime = 0.2;

    private static readonly Vector3 effectDefenceAngle = new(0, 90, 0);

    protected override Task GameMessage_Summoning(Summoning message) =>
        Change.Card is { } card ? Land(card, Landing.OfNormalSummon(card.data)) : Done;

    protected override Task GameMessage_SpSummoning(SpSummoning message)
    {
        if (Change.Card is not { } card) return Done;
        if (card.data.HasType(CardType.Token)) return Session.Delay(TokenLandingTime);
        return Land(card, Landing.OfSpecialSummon(card.data, Change.Materials.Count > 0, State.inPendulumSummon));
    }

    protected override async Task GameMessage_FlipSummoning(FlipSummoning message)
    {
        if (Change.Moves is not [var flip]) return;
        ShowAutoInfo(flip.Card);
        await Table.MoveAsync(flip);
        ViewOf(flip.Card).AnimationPosition();
    }

    private Task Land(GameCard card, Landing landing)
    {
        ViewOf(card).AnimationPosition();
        var angles = card.p.InPosition(CardPosition.Defence) ? effectDefenceAngle : Vector3.Zero;
        foreach (var effect in landing.Effects) Table.PlayEffect(effect, Table.PositionOf(card.p), 5, angles);
        AudioManager.PlaySE(landing.Sound);
        if (landing.CameraShake > 0) Game.camera_!.ShakeCamera(heavy: landing.CameraShake > 1);
        foreach (var neighbor in Table.Views) neighbor.AnimationLandShake(card, landing.CardShake);
        ShowAutoInfo(card);
        return Session.Delay(LandingTime);
    }
}
