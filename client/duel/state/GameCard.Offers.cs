using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <content>What the open prompt offers on a card. All of it goes when the prompt closes.</content>
public sealed partial class GameCard
{
    private readonly List<DuelButtonInfo> offered = [];

    /// <summary>One action, with every answer that is offered under it.</summary>
    public sealed record DuelButtonInfo(List<int> response, string hint, ButtonType type)
    {
        /// <summary>It activates or special summons.</summary>
        public bool IsYellow => type is ButtonType.Activate or ButtonType.SetPendulum or ButtonType.SpSummon or ButtonType.PenSummon;
    }

    /// <summary>The offered actions in the order of their types.</summary>
    public IReadOnlyList<DuelButtonInfo> buttons => offered;

    /// <summary>An activation or a special summon is among the actions.</summary>
    public bool hightYellow => offered.Exists(button => button.IsYellow);

    /// <summary>Equal for cards between which there is nothing to choose: known copies in the hand or a deck, or face-down in the Extra Deck.</summary>
    public object Likeness => data.Id > 0 && (p.location is CardLocation.Hand or CardLocation.Deck || p is { location: CardLocation.Extra, IsFaceDown: true })
        ? (p.controller, data.Id)
        : this;

    public List<Effect> effects { get; } = [];

    /// <summary>Its index in the prompt's list.</summary>
    public int selectPtr { get; set; }

    /// <summary>The two values that it may count for in a sum.</summary>
    public int levelForSelect_1 { get; set; }

    public int levelForSelect_2 { get; set; }

    public int counterCanCount { get; set; }

    /// <summary>Answers of one type share a button, which keeps the first hint.</summary>
    public void AddButton(int response, string hint, ButtonType type)
    {
        if (offered.Find(button => button.type == type) is { } shared) shared.response.Add(response);
        else offered.Insert(offered.Count(button => button.type < type), new DuelButtonInfo([response], hint, type));
        NotifyChanged();
    }

    public void ClearButtons()
    {
        if (offered.Count == 0) return;
        offered.Clear();
        NotifyChanged();
    }

    internal void ClearOffers()
    {
        effects.Clear();
        counterCanCount = 0;
        ClearButtons();
    }
}
