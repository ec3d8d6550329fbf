using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// The rules tell which links were negated, but not what stays negated or locked afterwards. That is kept here.
public abstract partial class DefaultExecutor
{
    private static readonly int[] HandTrapsToRemember = [_CardId.MothAtTheWindow, 84192580, 42141493, 87126721];

    /// <summary>What was declared for "Storm with Two Mouths" in this chain: 0 for monsters, 1 for spells and traps, -1 for nothing.</summary>
    protected int card14532163Option = -1;

    /// <summary>Cards negated by "Struck from the Parish Book", with the number of turns left.</summary>
    private readonly Dictionary<int, int> card24224830IdCountMap = [];

    /// <summary>Cards negated by card 65681983 for this turn.</summary>
    private readonly HashSet<int> card65681983Ids = [];

    /// <summary>For how many turns card 4227096 still prevents searching.</summary>
    private int card4227096AffectedCount;

    /// <summary>Codes of the cards whose locks apply this turn, whichever player used them.</summary>
    protected readonly List<int> resolvedEffectIdList = [];

    /// <summary>Codes of the hand traps that the opponent has resolved this turn.</summary>
    protected readonly List<int> enemyResolvedEffectIdList = [];

    /// <summary>Codes of the cards that the bot's chain links are about to negate. Kept until the next turn, unless a deck clears them sooner.</summary>
    protected readonly List<int> currentNegatingIdList = [];

    /// <summary>The effects that the bot has used this turn: a card's code for its first effect, the code + 1 for its second.</summary>
    protected readonly List<int> activatedCardIdList = [];

    /// <summary>The bot's spell columns that "A Finger on the Lips" negates this turn.</summary>
    protected readonly HashSet<int> card10045474NegatedColumns = [];

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { } link || Duel.IsCurrentSolvingChainNegated()) return;
        if (link.IsActivateCode(_CardId.WaspInTheJam)) resolvedEffectIdList.Add(_CardId.WaspInTheJam);
        if (link.ActivatePlayer != 1) return;
        enemyResolvedEffectIdList.AddRange(HandTrapsToRemember.Where(link.IsActivateCode));
        if (link.IsActivateCode(_CardId.Card4227096))
            card4227096AffectedCount = Math.Max(card4227096AffectedCount, Duel.Player == 1 ? 3 : 2);
    }

    public override void OnChainEnd() => card14532163Option = -1;

    public override void OnNewTurn()
    {
        card10045474NegatedColumns.Clear();
        resolvedEffectIdList.Clear();
        enemyResolvedEffectIdList.Clear();
        card65681983Ids.Clear();
        currentNegatingIdList.Clear();
        activatedCardIdList.Clear();

        // The first turn also ends what an earlier duel of the match has left.
        var isNewDuel = Duel.Turn < 2;
        if (isNewDuel) card24224830IdCountMap.Clear();
        card4227096AffectedCount = isNewDuel ? 0 : Math.Max(card4227096AffectedCount - 1, 0);
        foreach (var (id, turns) in card24224830IdCountMap)
            if (turns > 0) card24224830IdCountMap[id] = turns - 1;
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        // A server can make up codes without end, and such that looking one up takes long. No card with such a code is ever judged.
        if (card?.Data is not { } data || currentLocation != CardLocation.Removed || Duel.GetCurrentSolvingChainCard() is not { } solving) return;
        var id = data.Alias > 0 ? data.Alias : data.Id;
        if (solving.IsCode(_CardId.StruckFromTheParishBook)) card24224830IdCountMap[id] = 2;
        if (solving.IsCode(_CardId.WeHaveOneOfThoseAtHome)) card65681983Ids.Add(id);
    }

    public override void OnPlayerHint(int player, PlayerHintType hintType, int description)
    {
        if (player is < 0 or > 1) return;
        var hints = Duel.Fields[player].HintDescriptions;
        if (hintType == PlayerHintType.DescAdd) hints.Add(description);
        if (hintType == PlayerHintType.DescRemove) hints.Remove(description);
    }

    public override void OnHintZone(int player, int zone)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { } link || !link.IsCode(_CardId.AFingerOnTheLips)) return;
        for (var column = 0; column < 5; column++)
        {
            // The opponent counts the columns from the other end.
            if ((zone & 1 << (8 + column)) != 0) card10045474NegatedColumns.Add(link.ActivatePlayer == 0 ? column : 4 - column);
        }
    }

    public override int OnSelectAnyPlace(int player, CardLocation location, int available) => player == 0 && location == CardLocation.SpellZone
        ? card10045474NegatedColumns.Aggregate(available, (zones, column) => zones & ~(1 << column))
        : 0;

    public override void OnReceivingAnnouce(int player, int data)
    {
        var option = data - AIUtil.GetStringId(_CardId.StormWithTwoMouths, 0);
        if (option == 1 || (option == 0 && Duel.GetLocalPlayer(player) == 1)) card14532163Option = option;
    }

    /// <summary>True if cards with this code are negated, or if one of the bot's own chain links is about to negate them.</summary>
    protected bool CheckCard24224830(int id) => currentNegatingIdList.Contains(id) || DefaultCheckWhetherCardIdIsNegated(id);

    protected bool WasUsed(int id) => activatedCardIdList.Contains(id);

    /// <summary>Records an effect of the current card, counted from 0, as used this turn. Always returns true.</summary>
    protected bool RecordUse(int effect = 0)
    {
        activatedCardIdList.Add(Card.Id + effect);
        return true;
    }
}
