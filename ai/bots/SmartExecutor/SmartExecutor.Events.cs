using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    /// <summary>The second option of cards that lay another on the top of a deck, where its owner would draw it, or at the bottom.</summary>
    private const int DeckBottom = 1;

    /// <summary>The first of two options, where the other needs no tributes.</summary>
    private const int UsualSummon = 1154;

    public override void OnNewTurn()
    {
        base.OnNewTurn();
        Journal?.Turn();
        if (couldShowExtra && !hasShownExtra) Outlook.Impatience += ImpatiencePerTurn;
        couldShowExtra = false;
        fetched.Clear();
        foreach (var combo in combos) (combo.Progress, combo.DoneThisTurn) = (0, false);
        rulesActiveThisTurn = Difficulty != DifficultyLevel.Easy || rng.NextDouble() >= 0.5;
        if (Duel.Player == 0 && Chatty)
            Explain($"turn {Duel.Turn} rules {(rulesActiveThisTurn ? "on" : "off (easy)")} board={Whole(evaluator.Score(Bot, Enemy))}");
    }

    public override void OnNewPhase()
    {
        base.OnNewPhase();
        noiseCache.Clear();
        (chainCandidates, openActivation) = (null, null);
        Journal?.Phase();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        base.OnChaining(player, card);
        MarkStale();
        Journal?.Chaining(player, card);
    }

    public override void OnChainSolved(int chainIndex)
    {
        base.OnChainSolved(chainIndex);
        Journal?.ChainSolved(chainIndex);
    }

    public override void OnChainEnd()
    {
        base.OnChainEnd();
        openActivation = null;
        Journal?.ChainEnd();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
        if (card != null && (previousControler, previousLocation, currentLocation) == (0, CardLocation.Deck, CardLocation.Hand)) fetched.Add(card);
        if ((previousControler, previousLocation, currentLocation) == (0, CardLocation.Extra, CardLocation.MonsterZone))
            (hasShownExtra, Outlook.Impatience) = (true, 0);
        MarkStale();
        Journal?.Move(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    public override void OnSelectChain(IList<ClientCard> cards)
    {
        base.OnSelectChain(cards);
        chainCandidates = cards;
        Journal?.Offered(cards);
    }

    public override bool OnSelectYesNo(int desc)
    {
        if (Rules.responses.YesNoFor(desc) is not { } answer) return base.OnSelectYesNo(desc);
        Explain($"yes/no {desc}: rule says {answer}");
        return answer;
    }

    /// <summary>Names what the opponent is known to hold, or else something that he has shown.</summary>
    public override int OnAnnounceCard(IList<int> avail) => Outlook.ShownByEnemy.FirstOrDefault(avail.Contains);

    public override int OnSelectOption(IList<int> options)
    {
        if (options.Count == 0) return -1;
        if (options.ToList().FindIndex(Rules.responses.preferOptions.Contains) is >= 0 and var preferred)
        {
            Explain($"option {options[preferred]}: preferred by rule");
            return preferred;
        }
        if (options is [UsualSummon, var free] && texts.Of(NamedCard.Get(free >> 4)).FreeLevel > 0) return 1;
        if (openActivation is { } open && texts.Of(open.Card.Data).ChoosesDeckEnd) return DeckBottom;
        var code = options[0] >> 4;
        if (!Rules.responses.options.TryGetValue(code, out var index) || index < 0 || index >= options.Count) return base.OnSelectOption(options);
        Explain($"option for {code}: rule index {index}");
        return index;
    }
}
