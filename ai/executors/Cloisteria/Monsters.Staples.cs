using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The cards that are no Cloisterias.
public sealed partial class CloisteriaExecutor
{
    /// <summary>What Pawning gives up, in order. A row takes one more copy, if the extra deck holds at least so many.</summary>
    private static readonly (int Id, int MinCopies)[] PawnOrder =
    [
        (SluiceAtTheTopOfTheDale, 1), (TitheOwl, 1), (OwletOfTheTitheBarn, 1), (HollowVigilBailiff, 1), (CloisteriaSacristan, 2),
        (CloisteriaLibrarian, 1), (CloisteriaAbbess, 3), (CloisteriaSacristan, 1), (PowderMonkeyOfTheQuarry, 1), (CloisteriaPrioress, 2),
        (CloisteriaChoir, 2), (CloisteriaAbbess, 2), (CloisteriaChoir, 1), (CloisteriaPrioress, 1), (CloisteriaAbbess, 1),
    ];

    private bool CanIgnoreChainedMoth => EnemyChainedLast && Util.GetLastChainCard()?.IsCode(MothAtTheWindow) == true && CheckAtAdvantage();

    /// <summary>Waits for an enemy link worth negating.</summary>
    private bool Card14558127Activate() => !IsNegated && CheckLastChainShouldNegated() && !CanIgnoreChainedMoth && DefaultCard14558127();

    /// <summary>Waits for the opponent's turn.</summary>
    private bool Card23434538Activate() => !IsNegated && !BotChainedLast && DefaultCard23434538();

    /// <summary>Waits for a monster to negate; once set, also for a card in its column or its own removal.</summary>
    private bool Card10045474Activate()
    {
        if (IsNegated) return false;
        var threat = Enemy.GetMonsters().Find(CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect);
        if (threat != null && !BotChainedLast) return PlayFingerAt(threat);
        if (Card.Location == CardLocation.SpellZone && ColumnNegation.IsDue(Util, Card)) return PlayFingerAt(GetProblematicEnemyMonster(0, true));
        return Util.GetLastChainCard() is { } last && IsActiveEnemyMonster(last, CardType.Trap) && PlayFingerAt(last);
    }

    private static bool IsActiveEnemyMonster(ClientCard card, CardType targetedBy) =>
        card is { Controller: 1, Location: CardLocation.MonsterZone } && !card.IsDisabled() && CardQueries.CanBeTargeted(card, true, targetedBy);

    private bool PlayFingerAt(ClientCard? target)
    {
        if (SpellZones.IndexOf(Bot, Card) is >= 0 and var column) card10045474List.Add(column);
        AI.SelectCard(target);
        return Place();
    }

    /// <summary>Waits for a monster effect with a copy in the enemy graveyard, a target there, its own removal, or a Dirgewright.</summary>
    private bool Card24224830Activate()
    {
        if (IsNegated) return false;
        if (EnemyChainedLast) return StrikeInAnswer();
        var threats = CheckDangerousCardinEnemyGrave(true);
        if (threats.Count == 0) return false;
        AI.SelectCard(threats);
        return Place() && Strike(threats[0].GetOriginCode());
    }

    private bool StrikeInAnswer()
    {
        if (Util.GetLastChainCard() is { } last && last.IsMonster())
        {
            var code = last.GetOriginCode();
            if (code is 0 or SextonOnStrike || CheckCard24224830(code) || CanIgnoreChainedMoth) return false;
            if (Choose(Enemy.GetGraveyardMonsters().Find(card => card.IsOriginalCode(code)))) return Place() && Strike(code);
        }
        if (Enemy.Graveyard.Find(Duel.ChainTargets.Contains) is { } target) return Choose(target) && Strike(target.Id);
        if (!Duel.ChainTargets.Contains(Card) || StrongestInEnemyGrave is not { } strongest) return false;
        AI.SelectCard(strongest.Id);
        return Strike(strongest.Id);
    }

    private bool Strike(int id)
    {
        currentNegatingIdList.Add(id);
        return true;
    }

    private List<ClientCard> GetCard84211599Banish()
    {
        List<ClientCard> banish = [];
        foreach (var (id, minCopies) in PawnOrder)
        {
            var copies = Bot.ExtraDeck.FindAll(card => card.IsCode(id));
            if (copies.Count >= minCopies) banish.AddRange(copies.Except(banish).Take(1));
        }
        return banish;
    }

    /// <summary>Always, unless negated.</summary>
    private bool Card84211599Activate()
    {
        if (IsNegated) return false;
        AI.SelectCard(GetCard84211599Banish());
        AI.SelectNextCard(WantedFromPawning());
        potActivate = true;
        return Place();
    }

    private List<int> WantedFromPawning()
    {
        List<int> ids = [];
        if (CheckCard37343995Activatable())
        {
            if (!Bot.HasInHand(CloisteriaSchoolmistress)) ids.Add(CloisteriaSchoolmistress);
            else if (!Bot.HasInHandOrInSpellZone(StruckFromTheParishBook)) ids.Add(StruckFromTheParishBook);
        }
        var (hasCloisteria, hasPortress) = (Bot.Hand.Exists(IsCloisteria), Bot.HasInHand(CloisteriaPortress));
        if (PortressIsReady && hasCloisteria && !hasPortress) ids.Add(CloisteriaPortress);
        if (PortressIsReady && !hasCloisteria && hasPortress) ids.AddRange(SisterPreference);
        if (!HasLastOffices) ids.Add(CloisteriaLastOffices);
        return
        [
            .. ids, PilgrimWithTheMap, PilgrimWithTheSandwiches, MothAtTheWindow, WrenBehindTheChimney, AFingerOnTheLips, StruckFromTheParishBook,
            CloisteriaTwoByTwo, CloisteriaLastOffices, CloisteriaBellForMatins,
        ];
    }

    /// <summary>From the hand it waits for a single Level 4 to pair with, or a stray to link away.</summary>
    private bool Card67972302Activate()
    {
        if (Card.Location == CardLocation.Grave) AI.SelectCard(PilgrimWithTheSandwiches, PilgrimWithTheMap);
        if (Card.Location != CardLocation.Hand) return true;
        if (XyzReadyCount != 1 && !CanLinkStrayAway()) return false;
        AI.SelectCard(PilgrimWithTheMap, PilgrimWithTheSandwiches);
        return Mark(ref card67972302Effect1Activated);
    }

    private bool CanLinkStrayAway()
    {
        var isUnwanted = CheckLessOperation() || !Bot.HasInExtra(PowderMonkeyOfTheQuarry) || Bot.HasInHand(CloisteriaSchoolmistress);
        return (HasLastOffices || !isUnwanted) && Strays().Count > 0;
    }

    /// <summary>Trades itself for an enemy monster, unless the bot is ahead and has no use for a clean field.</summary>
    private bool Card8728498Activate()
    {
        if (CheckAtAdvantage() && !NeedsCleanField) return false;
        if ((Util.GetProblematicEnemyMonster(0, true) ?? Enemy.GetMonsters().MaxBy(card => card.Attack)) is not { } target) return false;
        AI.SelectCard(Card);
        AI.SelectNextCard(target);
        return true;
    }
}
