using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3;

namespace Auton.Game;

// Conditions know the answers to the questions that their action will raise. They leave them here.
public sealed partial class GameAI
{
    private CardSelector? m_materialSelector;
    private int m_materialSelectorHint;
    private int m_place;
    private int m_option;
    private int m_number;
    private int m_announce;

    /// <summary>The pre-loaded yes/no answer: above 0 for yes, 0 for no, -1 for none. It is no until the first phase begins.</summary>
    private int m_yesno;

    private IList<CardAttribute> m_attributes = [];
    private IList<CardRace> m_races = [];

    /// <summary>Pre-loaded answers for the next card prompts; the last one is used first.</summary>
    private readonly List<CardSelector> m_selector = [];

    /// <summary>Positions for the next summons, each with the code of the card that it was left for.</summary>
    private readonly List<(int Owner, CardPosition Position)> m_position = [];

    /// <summary>The index at which the answer for the prompt after next is inserted; -1 if nothing has been pre-loaded.</summary>
    private int m_selector_pointer = -1;

    private int? SolvingCard => Duel.GetCurrentSolvingChainCard()?.Id;

    public void SelectCard(ClientCard? card) => PushSelector(new CardSelector(card));
    public void SelectCard(IList<ClientCard> cards) => PushSelector(new CardSelector(cards));
    public void SelectCard(int cardId) => PushSelector(new CardSelector(cardId));
    public void SelectCard(IList<int> ids) => PushSelector(new CardSelector(ids));
    public void SelectCard(params int[] ids) => PushSelector(new CardSelector(ids));
    public void SelectCard(CardLocation loc) => PushSelector(new CardSelector(loc));

    public void SelectNextCard(ClientCard? card) => InsertSelector(new CardSelector(card), nameof(SelectNextCard));
    public void SelectNextCard(IList<ClientCard> cards) => InsertSelector(new CardSelector(cards), nameof(SelectNextCard));
    public void SelectNextCard(int cardId) => InsertSelector(new CardSelector(cardId), nameof(SelectNextCard));
    public void SelectNextCard(IList<int> ids) => InsertSelector(new CardSelector(ids), nameof(SelectNextCard));
    public void SelectNextCard(params int[] ids) => InsertSelector(new CardSelector(ids), nameof(SelectNextCard));
    public void SelectNextCard(CardLocation loc) => InsertSelector(new CardSelector(loc), nameof(SelectNextCard));

    public void SelectThirdCard(ClientCard? card) => InsertSelector(new CardSelector(card), nameof(SelectThirdCard));
    public void SelectThirdCard(IList<ClientCard> cards) => InsertSelector(new CardSelector(cards), nameof(SelectThirdCard));
    public void SelectThirdCard(int cardId) => InsertSelector(new CardSelector(cardId), nameof(SelectThirdCard));
    public void SelectThirdCard(IList<int> ids) => InsertSelector(new CardSelector(ids), nameof(SelectThirdCard));
    public void SelectThirdCard(params int[] ids) => InsertSelector(new CardSelector(ids), nameof(SelectThirdCard));
    public void SelectThirdCard(CardLocation loc) => InsertSelector(new CardSelector(loc), nameof(SelectThirdCard));

    public void SelectMaterials(ClientCard? card, int hint = 0) => SetMaterials(new CardSelector(card), hint);
    public void SelectMaterials(IList<ClientCard> cards, int hint = 0) => SetMaterials(new CardSelector(cards), hint);
    public void SelectMaterials(int cardId, int hint = 0) => SetMaterials(new CardSelector(cardId), hint);
    public void SelectMaterials(IList<int> ids, int hint = 0) => SetMaterials(new CardSelector(ids), hint);
    public void SelectMaterials(CardLocation loc, int hint = 0) => SetMaterials(new CardSelector(loc), hint);

    public void CleanSelectMaterials() => SetMaterials(null, 0);

    public bool HaveSelectedCards() => m_selector.Count > 0 || m_materialSelector != null;

    public void SelectPosition(CardPosition pos) => m_position.Add((SolvingCard ?? _askedCard, pos));

    /// <summary>
    /// Removes and returns the next position that was left for the card that brings a monster now; face-up attack if there is none. A summon that allows one
    /// position only never asks for its own.
    /// </summary>
    public CardPosition GetSelectedPosition()
    {
        var next = m_position.FindIndex(left => left.Owner == PromptingCard);
        if (next < 0) return CardPosition.FaceUpAttack;
        var position = m_position[next].Position;
        m_position.RemoveAt(next);
        return position;
    }

    /// <summary>Pre-loads the answer to the next zone prompt, as flags of <see cref="Zones"/>.</summary>
    public void SelectPlace(int zones) => m_place = zones;

    public void SelectOption(int opt) => (m_option, _optionOwner) = (opt, _askedCard);

    public void SelectNumber(int number) => m_number = number;

    public void SelectAnnounceID(int id) => m_announce = id;

    public void SelectYesNo(bool opt) => m_yesno = opt ? 1 : 0;

    [Contract] public void SelectAttribute(CardAttribute attribute) => m_attributes = [attribute];

    public void SelectAttributes(CardAttribute[] attributes) => m_attributes = [.. attributes];

    [Contract] public void SelectRace(CardRace race) => m_races = [race];

    [Contract] public void SelectRaces(CardRace[] races) => m_races = [.. races];

    /// <summary>Drops all pre-loaded answers at the start of a phase, since their prompts will not come any more.</summary>
    private void ForgetAnswers()
    {
        ForgetCardSelectors();
        CleanSelectMaterials();
        m_position.Clear();
        m_option = -1;
        m_announce = 0;
        m_yesno = -1;
        m_place = 0;
    }

    private void ForgetCardSelectors()
    {
        foreach (var selector in m_selector) Drop(selector);
        m_selector.Clear();
        m_selector_pointer = -1;
    }

    private void PushSelector(CardSelector selector)
    {
        m_selector_pointer = m_selector.Count;
        selector.Owner = SolvingCard ?? _askedCard;
        m_selector.Add(selector);
    }

    /// <summary>Inserts an answer that is used after the one that was pushed last, and after those inserted since.</summary>
    private void InsertSelector(CardSelector selector, string caller)
    {
        if (m_selector_pointer < 0)
        {
            Logger.WriteErrorLine($"Error: Call {caller}() before SelectCard()");
            m_selector_pointer = 0;
        }
        // Prompts may have used up the answers that the place was counted from.
        m_selector_pointer = Math.Min(m_selector_pointer, m_selector.Count);
        selector.Owner = SolvingCard ?? _askedCard;
        m_selector.Insert(m_selector_pointer, selector);
    }

    private void SetMaterials(CardSelector? selector, int hint)
    {
        Drop(m_materialSelector);
        if (selector != null) selector.Owner = _askedCard;
        m_materialSelector = selector;
        m_materialSelectorHint = hint;
    }

    /// <summary>Removes and returns the answer for the next card prompt, or null.</summary>
    public CardSelector? GetSelectedCards()
    {
        if (m_selector.Count == 0) return null;
        // What others have left in the same chain may lie on top of the card's own answer, and they still need it.
        var index = m_selector.FindLastIndex(selector => selector.Owner == PromptingCard);
        if (index < 0) index = m_selector.FindLastIndex(selector => !Duel.CurrentChain.Exists(link => link.Id == selector.Owner));
        if (index < 0) return null;
        var selector = m_selector[index];
        m_selector.RemoveAt(index);
        if (index < m_selector_pointer) m_selector_pointer--;
        return selector;
    }
}
