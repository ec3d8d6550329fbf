using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the hooks that keep it up to date.
public sealed partial class CreedmarkExecutor
{
    private const int Setcode219 = 219;
    private const int SetcodeDirgewright = 283;
    private const int SetcodeCreedmark = 325;
    private const int hintDamageStep = 0x2000;

    /// <summary>The entry in <see cref="DefaultExecutor.activatedCardIdList"/> that says that the Verger has raised the attack.</summary>
    private const int VergerBonusUsed = CreedmarkVerger + 1;

    private const int VergerBonus = 500;
    private const int RitualLevel = 12;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [CreedmarkNovice, WrenBehindTheChimney, MothAtTheWindow, CuckooInTheVestry, AlmsFromTheCrypt, NoticeOnTheChurchDoor,
            CreedmarkJumbleSale, AFingerOnTheLips, CreedmarkPenance]),
        (2, [CreedmarkSaint, CreedmarkVerger, StruckFromTheParishBook]),
        (1, [CreedmarkChurchwarden, CreedmarkParson, HedgePriestOfNoParish, CreedmarkUnveiling, CreedmarkRollOfTheDeparted,
            SermonThatEmptiesThePews, WeHaveOneOfThoseAtHome]));

    // For one chain.
    private readonly List<ClientCard> currentNegateMonsterList = [];
    private readonly List<ClientCard> currentDestroyCardList = [];
    private readonly List<int> choicesForParson = [];
    private bool isJumbleSaleResolving;

    // For one turn.
    private readonly List<int> negatedColumns = [];
    private readonly List<int> extraSentThisTurn = [];
    private readonly List<ClientCard> usedJumbleSales = [];
    private bool enemyUsedMothAtTheWindow;
    private bool enemyUsedWaspInTheJam;
    private bool summoned;
    private int lodgerUses;
    private int enemySpSummonFromExThisTurn;
    private int enemySpSummonFromExLastTurn;

    /// <summary>How many turns of the opponent must begin before the bot may summon from the extra deck again.</summary>
    private int extraSummonBanTurns;

    /// <summary>How many turns must begin before the opponent's Sexton stops banishing cards that go to the graveyard.</summary>
    private int sextonOnStrikeCount;

    private bool checkedEnemyExtra;

    /// <summary>True until the bot has seen that the opponent's extra deck has nothing that two monsters can summon.</summary>
    private bool fearsTwoMonsters = true;

    /// <summary>True if the opponent's extra deck is known to have a link monster of rating 1 or 2.</summary>
    private bool knowsSmallLink;

    // Since the action table last passed ForgetEnemySummons.
    private bool enemySpSummonFromDeck;
    private bool enemySpSummonFromExtra;

    public override void OnNewTurn()
    {
        if (Duel.Turn < 2)
        {
            extraSummonBanTurns = sextonOnStrikeCount = enemySpSummonFromExThisTurn = 0;
            checkedEnemyExtra = false;
            fearsTwoMonsters = true;
        }
        enemyUsedMothAtTheWindow = enemyUsedWaspInTheJam = summoned = false;
        lodgerUses = 0;
        (enemySpSummonFromExLastTurn, enemySpSummonFromExThisTurn) = (enemySpSummonFromExThisTurn, 0);
        negatedColumns.Clear();
        extraSentThisTurn.Clear();
        usedJumbleSales.Clear();
        if (sextonOnStrikeCount > 0) sextonOnStrikeCount--;
        if (IsEnemyTurn && extraSummonBanTurns > 0) extraSummonBanTurns--;
        base.OnNewTurn();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (previousControler == 1 && currentLocation == CardLocation.MonsterZone)
        {
            if (previousLocation == CardLocation.Extra)
            {
                enemySpSummonFromExtra = true;
                enemySpSummonFromExThisTurn++;
            }
            if (previousLocation == CardLocation.Deck) enemySpSummonFromDeck = true;
        }
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (card == null) return;
        if (player == 1 && card.IsCode(AFingerOnTheLips) && !DefaultCheckWhetherCardIdIsNegated(AFingerOnTheLips))
            SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
        base.OnChaining(player, card);
    }

    /// <summary>Records the opponent's resolved effects. It does not call the base method, since this deck keeps its own records.</summary>
    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { ActivatePlayer: 1 } link || Duel.IsCurrentSolvingChainNegated()) return;
        if (link.IsCode(MothAtTheWindow)) enemyUsedMothAtTheWindow = true;
        if (link.IsCode(WaspInTheJam)) enemyUsedWaspInTheJam = true;
        if (link.IsCode(SextonOnStrike)) sextonOnStrikeCount = 2;
        if (link.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, link.RelatedCard, negatedColumns);
    }

    public override void OnChainEnd()
    {
        currentNegateMonsterList.Clear();
        currentDestroyCardList.Clear();
        choicesForParson.Clear();
        isJumbleSaleResolving = false;
        base.OnChainEnd();
    }

    /// <summary>Records a ban on summons from the extra deck: 1 for the rest of the bot's turn, 2 also for its next one.</summary>
    private void BanExtraSummons(int turns) => extraSummonBanTurns = Math.Max(extraSummonBanTurns, IsEnemyTurn ? turns - 1 : turns);

    /// <summary>Removes the records of the opponent's last effect, which is about to be negated.</summary>
    private void ForgetNegatedEffect()
    {
        if (Util.GetLastChainCard() is not { } last || Duel.LastChainPlayer != 1) return;
        if (last.IsCode(MothAtTheWindow)) enemyUsedMothAtTheWindow = false;
        if (last.IsCode(WaspInTheJam)) enemyUsedWaspInTheJam = false;
        if (last.IsCode(SextonOnStrike)) sextonOnStrikeCount = 0;
        if (last is { Controller: 1, Location: CardLocation.MonsterZone }) currentNegateMonsterList.Add(last);
    }

    private bool WasSent(int id) => extraSentThisTurn.Contains(id);
}
