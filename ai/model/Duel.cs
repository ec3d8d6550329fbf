using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game;

/// <summary>What one AI seat knows of its duel. Player 0 is the AI itself, 1 its opponent.</summary>
public sealed partial class Duel
{
    /// <summary>True if the AI moves first and is player 0 of the rules too.</summary>
    public bool IsFirst { get; set; }

    /// <summary>True if the rules have extra monster zones.</summary>
    public bool IsNewRule { get; set; }

    /// <summary>True if only link and pendulum monsters need the extra monster zones or links to them.</summary>
    public bool IsNewRule2020 { get; set; }

    public ClientField[] Fields { get; } = [new(0), new(1)];

    /// <summary>The number of the turn, from 1.</summary>
    public int Turn { get; set; }

    /// <summary>The player whose turn it is.</summary>
    public int Player { get; set; }

    public DuelPhase Phase { get; set; }

    /// <summary>The actions that the last main phase prompt offered.</summary>
    public MainPhase MainPhase { get; set; } = new();

    /// <summary>The actions that the last battle phase prompt offered.</summary>
    public BattlePhase BattlePhase { get; set; } = new();

    /// <summary>The player who activated the last link of the open chain; -1 without a chain.</summary>
    public int LastChainPlayer { get; set; } = -1;

    public CardLocation LastChainLocation { get; set; }

    public List<ClientCard> CurrentChain { get; } = [];
    public List<ChainInfo> CurrentChainInfo { get; } = [];

    /// <summary>All targets of the open chain.</summary>
    public List<ClientCard> ChainTargets { get; } = [];

    /// <summary>The targets in the last message about targets.</summary>
    public List<ClientCard> LastChainTargets { get; } = [];

    /// <summary>The targets chosen since the last chain link.</summary>
    public List<ClientCard> ChainTargetOnly { get; } = [];

    /// <summary>The player whose summon is in progress; -1 without one.</summary>
    public int LastSummonPlayer { get; set; } = -1;

    public List<ClientCard> SummoningCards { get; } = [];
    public List<ClientCard> LastSummonedCards { get; } = [];

    /// <summary>The number of the chain link that is resolving, from 1; 0 if none.</summary>
    public int SolvingChainIndex { get; set; }

    /// <summary>Numbers of the links of the open chain that were negated.</summary>
    public List<int> NegatedChainIndexList { get; } = [];

    /// <summary>Converts a player number of the rules to one of this model, and back.</summary>
    public int GetLocalPlayer(int player) => IsFirst ? player : 1 - player;

    public ClientCard? GetCurrentSolvingChainCard() => SolvingLinkIn(CurrentChain);

    public ChainInfo? GetCurrentSolvingChainInfo() => SolvingLinkIn(CurrentChainInfo);

    public bool IsCurrentSolvingChainNegated() =>
        SolvingChainIndex > 0 && NegatedChainIndexList.Contains(SolvingChainIndex);

    private T? SolvingLinkIn<T>(List<T> links) where T : class =>
        SolvingChainIndex > 0 && SolvingChainIndex <= links.Count ? links[SolvingChainIndex - 1] : null;
}
