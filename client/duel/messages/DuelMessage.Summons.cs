using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Summons. The card comes by a move, and the summon is declared after that.</content>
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

    /// <summary>Shows the move into the zone, after the summon's scene or the monster's cut-in.</summary>
    private async Task ShowSummon(CardMove move)
    {
        if (Stage.Summons.HasScene(move) && Session.Pace.IsNew(move.To.controller, $"{State.MaterialReason}"))
        {
            view.CardDescription.Hide();
            view.CardList.Hide();
            await Stage.Summons.PlaySummonTimelineAsync(move, [.. State.materialCards]);
            return;
        }
        if (Session.Pace.IsNew(move.To.controller, $"cut-in {move.Card.data.Id}")) await Stage.Summons.PlayCutinAsync(move);
        await ShowMove(move);
    }

    private Task Land(GameCard card, Landing landing)
    {
        ViewOf(card).AnimationPosition();
        var angles = card.p.InPosition(CardPosition.Defence) ? effectDefenceAngle : Vector3.Zero;
        foreach (var effect in landing.Effects) Table.PlayEffect(effect, Table.PositionOf(card.p), 5, angles);
        AudioManager.PlaySE(landing.Sound);
        if (landing.CameraShake > 0) Game.camera_!.ShakeCamera(heavy: landing.CameraShake > 1);
        var shake = Math.Max(landing.CardShake, CutinViewer.CutinExist(card.data.Id) ? 1 : 0);
        foreach (var neighbor in Table.Views) neighbor.AnimationLandShake(card, shake);
        ShowAutoInfo(card);
        return Session.Delay(LandingTime);
    }
}
