using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Offers the actions that a command prompt has put on cards, and answers with the chosen one.</summary>
public sealed class CardActions(DuelSession session, KelCoreUI hud, ActionButtons buttons)
{
    /// <summary>A command prompt is open, and no popup over it.</summary>
    public bool CanCommand =>
        session.IsPromptOpen && session.currentMessage is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd && hud.currentPopup is null;

    public void ShowFor(GameCard card) => OnceCommanding(() => buttons.Show(session.Table.ViewOf(card), ActionsOf(card)));

    public void ShowInList(GameCard card, RectTransform item) => OnceCommanding(() =>
    {
        if (item.Alive()) buttons.ShowBeside(item, ActionsOf(card));
    });

    /// <summary>Shows one button for each kind of action in the pile. It opens the list of the cards that have it.</summary>
    public void ShowForPile(GPS pile) => OnceCommanding(() =>
    {
        var actions =
            from card in session.Cards
            where card.p.controller == pile.controller && card.p.location == pile.location
            from button in card.buttons
            let isGood = session.Controls.Advice.Recommends(button)
            orderby isGood descending // the choice begins with what glows
            group (card, isGood) by button.type into offers
            orderby offers.Key
            select new DuelAction(offers.Key, () => ChooseFromPile([.. offers.Select(offer => offer.card)], offers.Key))
            {
                IsGood = offers.Any(offer => offer.isGood),
            };
        buttons.Show(pile, () => session.Stage.PileOf(pile.controller, pile.location)?.TopPosition ?? default, [.. actions]);
    });

    /// <summary>Answers with the card's effect, or asks which one if it has several.</summary>
    public void Activate(GameCard card, float delay, bool canGiveUp = false)
    {
        if (card.effects is [var only])
        {
            session.SendReturn(only.ptr, delay);
            return;
        }
        var options = card.effects.ConvertAll(effect => PromptOption.OfEffect(effect.desc, effect.ptr));
        if (canGiveUp) options.Add(new PromptOption(Loc.Text("Cancel@ui"), null));
        hud.ShowPopupSelection(Loc.Text("{0}: {1}", card.data.Name, Loc.Text("Choose an Effect")), options);
    }

    /// <summary>Shows buttons now, or with the command prompt if that comes in a moment.</summary>
    private void OnceCommanding(Action show)
    {
        if (CanCommand) show();
        else buttons.NoteEarly(show);
    }

    private DuelAction[] ActionsOf(GameCard card) =>
    [
        .. card.buttons.Select(button =>
            new DuelAction(button.type, () => Run(card, button.type, 0)) { Hint = button.hint, IsGood = session.Controls.Advice.Recommends(button) }),
    ];

    private void ChooseFromPile(List<GameCard> cards, ButtonType type)
    {
        var hint = type == ButtonType.SpSummon ? Loc.Text("Choose a monster to Special Summon.") : Loc.Text("Choose an effect to activate.");
        cards = [.. cards.DistinctBy(card => card.Likeness)];
        var selection = new CountSelection(cards, 1, 1);
        hud.CardList.Hide();
        if (cards is [var only]) hud.CardDescription.Show(only);
        hud.ShowPopupSelectCard(new CardPrompt(hint, selection, () => Run(selection.Picked.First(), type, PopupDuel.AnswerDelay), Cancel: () => { })
        {
            ConfirmText = DuelButton.HintOf(type),
        });
    }

    private void Run(GameCard card, ButtonType type, float delay)
    {
        if (card.buttons.FirstOrDefault(button => button.type == type) is not { } offered) return;
        session.Controls.Commanded = card;
        hud.CardList.Hide();
        if (type == ButtonType.Activate) Activate(card, delay, canGiveUp: true);
        else session.SendReturn(offered.response[0], delay);
    }
}
