using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game;

/// <summary>All that one AI seat knows of its duel. Player 0 is the AI itself, 1 its opponent.</summary>
public sealed partial class Duel
{
    /// <summary>The AI is the player that the rules call 0, who moves first.</summary>
    public bool IsFirst { get; set; }

    /// <summary>Extra monster zones exist.</summary>
    public bool IsNewRule { get; set; }

    /// <summary>Only link and pendulum monsters still need them.</summary>
    public bool IsNewRule2020 { get; set; }

    public ClientField[] Fields { get; } = [new(0), new(1)];

    /// <summary>1 in the first turn.</summary>
    public int Turn { get; set; }

    /// <summary>Whose turn it is.</summary>
    public int Player { get; set; }

    public DuelPhase Phase { get; set; }

    /// <summary>What the last prompt of a main phase offered.</summary>
    public MainPhase MainPhase { get; set; } = new();

    /// <summary>What the last prompt of a battle phase offered.</summary>
    public BattlePhase BattlePhase { get; set; } = new();

    /// <summary>Who made the last link of the open chain; -1 without one.</summary>
    public int LastChainPlayer { get; set; } = -1;

    public CardLocation LastChainLocation { get; set; }

    public List<ClientCard> CurrentChain { get; } = [];
    public List<ChainInfo> CurrentChainInfo { get; } = [];

    /// <summary>Every target of the open chain.</summary>
    public List<ClientCard> ChainTargets { get; } = [];

    /// <summary>The targets told last.</summary>
    public List<ClientCard> LastChainTargets { get; } = [];

    /// <summary>The targets told since the last link.</summary>
    public List<ClientCard> ChainTargetOnly { get; } = [];

    /// <summary>Whose summon is under way; -1 without one.</summary>
    public int LastSummonPlayer { get; set; } = -1;

    public List<ClientCard> SummoningCards { get; } = [];
    public List<ClientCard> LastSummonedCards { get; } = [];

    /// <summary>The link that resolves now, from 1; 0 for none.</summary>
    public int SolvingChainIndex { get; set; }

    /// <summary>Links of the open chain that came to nothing.</summary>
    public List<int> NegatedChainIndexList { get; } = [];

    /// <summary>Turns a player of the rules into one of this model, and back.</summary>
    public int GetLocalPlayer(int player) => IsFirst ? player : 1 - player;

    public ClientCard? GetCurrentSolvingChainCard() => SolvingLinkIn(CurrentChain);

    public ChainInfo? GetCurrentSolvingChainInfo() => SolvingLinkIn(CurrentChainInfo);

    public bool IsCurrentSolvingChainNegated() =>
        SolvingChainIndex > 0 && NegatedChainIndexList.Contains(SolvingChainIndex);

    private T? SolvingLinkIn<T>(List<T> links) where T : class =>
        SolvingChainIndex > 0 && SolvingChainIndex <= links.Count ? links[SolvingChainIndex - 1] : null;
}
