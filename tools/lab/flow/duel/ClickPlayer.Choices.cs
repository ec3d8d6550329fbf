using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Space;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <content>What it clicks. It leans toward playing on, so that duels get somewhere, and now and then declines or backs out.</content>
internal sealed partial class ClickPlayer
{
    private const double PlayChance = 0.9, DragChance = 0.5, ConfirmChance = 0.7, DeclineChance = 0.15, ScrollChance = 0.2;

    private PopupDuel? risenPopup;
    private List<string> summonable = [];

    private static IEnumerable<Button> ActionButtons =>
        Program.instance.ui_.duelButton.GetInChildren<DuelButton>().Where(button => button.showing).Select(button => button.Node.Get<Button>()!);

    private void Command()
    {
        Shoot("table");
        var phaseButton = Session.Stage.PhaseButton!;
        if (phaseButton.CanChangePhase && !phaseButton.Choices.Any())
        {
            Wait(ButtonSeconds); // the plate is still covered
            return;
        }
        if (followsGold && TryGold(phaseButton)) return;
        if (Any(Session.Cards.Where(IsWorthPlaying)) is not { } card || (phaseButton.CanChangePhase && !Chance(PlayChance)))
        {
            Press(Chance(PlayChance) && !followsGold ? phaseButton.Choices.First() : phaseButton.Choices.Last());
            return;
        }
        var pixel = PixelOfCardOrPile(card) ?? throw eyes.Covered($"{card}", Session.Table.PositionOf(card.p));
        if (card.buttons.Any(button => button.type == ButtonType.Battle) && Chance(DragChance)) DragAttack(pixel);
        else ClickAndAct(pixel, $"{card.p.location}", button => !followsGold || IsGold(card, button));
    }

    private void Press(PhaseChoice choice)
    {
        var middle = choice.Node.Get<HitBox>()!.Center + choice.Transform.WorldPosition;
        Click(eyes.PixelOf(choice.Node, middle) ?? throw eyes.Covered("the phase button", middle));
    }

    /// <summary>Presses the phase button that is gold, if there is one.</summary>
    private bool TryGold(PhaseButtonHandler phaseButton)
    {
        NoteSummons();
        if (phaseButton.Choices.FirstOrDefault(choice => choice.IsGold) is not { } gold) return false;
        if (gold.Phase == DuelPhase.End && summonable.Count > 0)
            throw new FlowException($"\"End Turn\" is gold in turn {Session.State.turns}, with {string.Join(", ", summonable)} left to summon");
        Shoot($"gold-{gold.Phase}");
        Press(gold);
        return true;
    }

    /// <summary>Notes the monsters that could be summoned without a Tribute. In the battle phase those count that were left before it.</summary>
    private void NoteSummons()
    {
        const int lastWithoutTribute = 4;
        var hand = Session.Cards.GCS_GetLocationCards(0, CardLocation.Hand);
        if (Session.currentMessage == GameMessage.SelectBattleCmd) summonable.RemoveAll(name => !hand.Exists(card => card.data.Name == name));
        else
            summonable =
            [
                .. from card in hand
                   where card.data.Level <= lastWithoutTribute
                       && card.buttons.Any(button => button.type == ButtonType.Summon && Session.Controls.Advice.Recommends(button))
                   select card.data.Name,
            ];
    }

    private bool IsWorthPlaying(GameCard card) => followsGold ? Session.Controls.Advice.Recommends(card) : IsOftenPlayed(card);

    /// <summary>Monsters that are turned to defense all the time would never attack.</summary>
    private bool IsOftenPlayed(GameCard card) => card.buttons.Any(button => button.type != ButtonType.ToDefensePosition || Chance(DeclineChance));

    /// <summary>Cards of a pile share their buttons.</summary>
    private static bool IsGold(GameCard card, Button button) => card.buttons.Any(offered =>
        offered.type == button.Node.Get<DuelButton>()!.type && Session.Controls.Advice.Recommends(offered));

    private Vector2? PixelOfCardOrPile(GameCard card)
    {
        if (Session.Stage.PileOf(card.p.controller, card.p.location) is not { } pile) return eyes.PixelOf(Session.Table.ViewOf(card));
        var selector = Session.Controls.Places.FirstOrDefault(place => place.p == pile.Zone.Place);
        return eyes.PixelOf(selector?.Node ?? pile.Node, pile.Zone.Center);
    }

    private void DragAttack(Vector2 from)
    {
        var target = Any(Session.Cards.GCS_GetLocationCards(1, CardLocation.MonsterZone));
        var to = target is null ? eyes.PixelAt(new Vector3(0, 0, 10)) : eyes.PixelOf(Session.Table.ViewOf(target));
        hands.Drag(from, to ?? throw eyes.Covered($"the target {target}", Session.Table.PositionOf(target!.p)), MouseButton.Left, () => Shoot("drag"));
    }

    private void ClickAndAct(Vector2? pixel, string situation, Func<Button, bool> isWanted)
    {
        Click(pixel);
        Wait(ButtonSeconds);
        Shoot(situation);
        if (Any(ActionButtons.Where(isWanted)) is { } button) Click(eyes.PixelOf(button));
    }

    private void PickOnField()
    {
        Wait(ButtonSeconds);
        Shoot("table");
        var (confirm, cancel) = (ActionButton(ButtonType.Decide), ActionButton(ButtonType.Cancel));
        var offered = Session.Controls.Places.Where(place => place.Shown == PlaceSelector.Mark.Offered).ToList();
        if (offered.Count == 0 || Chance(DeclineChance)) offered.AddRange(Session.Controls.Places.Where(place => place.Shown == PlaceSelector.Mark.Chosen));
        if (confirm is not null && Chance(ConfirmChance)) Click(eyes.PixelOf(confirm));
        else if (cancel is not null && Chance(DeclineChance)) Click(eyes.PixelOf(cancel));
        else if (Any(offered) is { } place)
        {
            var card = place.FindCardInThisPlace(Session.Cards);
            var pixel = card is null ? eyes.PixelOf(place.Node, place.Center) : eyes.PixelOf(Session.Table.ViewOf(card));
            ClickAndAct(pixel, "pick", button => button != confirm && button != cancel);
        }

        static Button? ActionButton(ButtonType type) => ActionButtons.FirstOrDefault(button => button.Node.Get<DuelButton>()!.type == type);
    }

    private void UsePopup(PopupDuel popup)
    {
        if (risenPopup != popup) Wait(PopupSeconds);
        risenPopup = popup;
        if (popup.IsClosing) return;
        Shoot(popup.GetType().Name);
        var choices = popup.window!.Node.GetInChildren<Button>().Where(button => button != popup.btnHide && eyes.PixelOf(button) is not null).ToList();
        var cancel = choices.Find(button => button.Node.Name == "Cancel");
        choices.RemoveAll(button => button == cancel || button == popup.btnConfirm);
        if (followsGold && popup is PopupDuelPhase) Click(eyes.PixelOf(popup.defaultSelect!));
        else if (cancel is not null && !(followsGold && HasGold(popup)) && Chance(DeclineChance)) Click(eyes.PixelOf(cancel));
        else if (popup.btnConfirm is { CanBeUsed: true } confirm && (choices.Count == 0 || Chance(ConfirmChance))) Click(eyes.PixelOf(confirm));
        else if (popup is PopupDuelPhase phase && phase.battle.CanBeUsed && Chance(PlayChance)) Click(eyes.PixelOf(phase.battle));
        else if (Any(Chance(DeclineChance) ? choices : choices.FindAll(IsFree)) is { } choice) ChooseOrScroll(eyes.PixelOf(choice)!.Value);
    }

    /// <summary>An answer to what the opponent does is offered without gold.</summary>
    private static bool HasGold(PopupDuel popup) => popup is not PopupDuelSelectCard { Prompt.IsOffer: true };

    /// <summary>True if a choice is neither chosen nor grayed out.</summary>
    private static bool IsFree(Button choice) =>
        choice.Node.GetInParents<PopupDuelSelectCardItem>() is not { } tile || !(tile.frame.Active || tile.veil.Active);

    private void ChooseOrScroll(Vector2 pixel)
    {
        if (!Chance(ScrollChance))
        {
            Click(pixel);
            return;
        }
        hands.Point(pixel);
        hands.Turn(random.Next(-8, 6));
        Wait(PopupSeconds);
    }
}
