using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>The way of a message into the state.</content>
public sealed partial class DuelState
{
    private StateChange change = new();
    private GameMessage applying;

    /// <summary>Throws <see cref="EndOfStreamException"/> or <see cref="InvalidDataException"/> for a damaged message.</summary>
    public StateChange Apply(Package package)
    {
        var result = change = new StateChange();
        applying = package.Id;
        var onlyInforms = package.Id is GameMessage.Hint or GameMessage.UpdateData or GameMessage.UpdateCard or GameMessage.Waiting;
        isIdle &= onlyInforms || package.Id == GameMessage.ChainSolved;
        var isCommand = package.Id is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd;
        if (isCommand || !(onlyInforms || package.Id.IsPrompt())) Saver = Applied = null;
        Cards.BeginBatch();
        try
        {
            Route(package);
        }
        finally
        {
            Cards.EndBatch();
        }
        return result;
    }

    private void Route(Package package)
    {
        switch (package.Id)
        {
            case GameMessage.Start: Start(package.Read<Start>()); break;
            case GameMessage.ReloadField: Reload(package.Read<ReloadField>()); break;
            case GameMessage.TagSwap: SwapTag(package.Read<TagSwap>()); break;
            case GameMessage.AiName: Setup.SetAiName(package.Read<AiName>().ToString()); break;
            case GameMessage.augur_name: Setup.SetRecordedNames(package.Read<RecordedNames>()); break;
            case GameMessage.Win: End(package.Read<Win>()); break;
            case GameMessage.augur_quit: Quit(); break;
            case GameMessage.MatchKill: cookie_matchKill = package.Read<MatchKill>().Code; break;
            case GameMessage.NewTurn: BeginTurn(package.Read<NewTurn>()); break;
            case GameMessage.NewPhase: duelPhase = package.Read<NewPhase>().Phase; break;
            case GameMessage.Hint: TakeHint(package.Read<Hint>()); break;
            case GameMessage.CardHint: TakeHint(package.Read<CardHint>()); break;
            case GameMessage.PlayerHint: TakeHint(package.Read<PlayerHint>()); break;
            case GameMessage.UpdateData: Update(package.Read<UpdateData>()); break;
            case GameMessage.UpdateCard: Update(package.Read<UpdateCard>()); break;
            case GameMessage.Move: Move(package.Read<Move>()); break;
            case GameMessage.PosChange: ChangePosition(package.Read<PosChange>()); break;
            case GameMessage.Set: ES_hint = StringHelper.GetUnsafe(Moments.Set); break;
            case GameMessage.Swap: Swap(package.Read<Swap>()); break;
            case GameMessage.Summoning: DeclareSummon(package.Read<Summoning>()); break;
            case GameMessage.SpSummoning: DeclareSummon(package.Read<SpSummoning>()); break;
            case GameMessage.FlipSummoning: DeclareSummon(package.Read<FlipSummoning>()); break;
            case GameMessage.Summoned: CompleteSummon(Moments.Summoned); break;
            case GameMessage.SpSummoned: CompleteSummon(Moments.SpSummoned); break;
            case GameMessage.FlipSummoned: CompleteSummon(Moments.FlipSummoned); break;
            case GameMessage.Draw: Draw(package.Read<Draw>()); break;
            case GameMessage.ShuffleDeck: ForgetPile(package.Read<ShuffleDeck>().Player, CardLocation.Deck, []); break;
            case GameMessage.RefreshDeck: ForgetPile(package.Read<RefreshDeck>().Player, CardLocation.Deck, []); break;
            case GameMessage.ShuffleHand: Shuffle(package.Read<ShuffleHand>()); break;
            case GameMessage.ShuffleExtra: Shuffle(package.Read<ShuffleExtra>()); break;
            case GameMessage.ShuffleSetCard: Shuffle(package.Read<ShuffleSetCard>()); break;
            case GameMessage.SwapGraveDeck: SwapGraveAndDeck(package.Read<SwapGraveDeck>()); break;
            case GameMessage.ReverseDeck: ReverseDecks(); break;
            case GameMessage.DeckTop: Reveal(package.Read<DeckTop>()); break;
            case GameMessage.ConfirmDecktop: Reveal(package.Read<ConfirmDecktop>()); break;
            case GameMessage.ConfirmCards: Reveal(package.Read<ConfirmCards>()); break;
            case GameMessage.BecomeTarget: Target(package.Read<BecomeTarget>()); break;
            case GameMessage.RandomSelected: Pick(package.Read<RandomSelected>().Cards); break;
            case GameMessage.CardTarget: Link(package.Read<CardTarget>()); break;
            case GameMessage.CancelTarget: Find(package.Read<CancelTarget>().Card)?.targets.Clear(); break;
            case GameMessage.Equip: Link(package.Read<Equip>()); break;
            case GameMessage.Unequip: Find(package.Read<Unequip>().Card)?.equipedCard = null; break;
            case GameMessage.AddCounter: Count(package.Read<AddCounter>()); break;
            case GameMessage.RemoveCounter: Count(package.Read<RemoveCounter>()); break;
            case GameMessage.FieldDisabled: DisabledZones = Setup.LocalZones(0, package.Read<FieldDisabled>().Zones); break;
            case GameMessage.Damage: ChangeLife(package.Read<Damage>()); break;
            case GameMessage.PayLpCost: ChangeLife(package.Read<PayLpCost>()); break;
            case GameMessage.Recover: ChangeLife(package.Read<Recover>()); break;
            case GameMessage.LpUpdate: ChangeLife(package.Read<LpUpdate>()); break;
            case GameMessage.Chaining: AddLink(package.Read<Chaining>()); break;
            case GameMessage.Chained: MarkLastLink(); break;
            case GameMessage.ChainSolving: BeginSolving(package.Read<ChainSolving>().Link); break;
            case GameMessage.ChainSolved: EndSolving(package.Read<ChainSolved>().Link); break;
            case GameMessage.ChainNegated: Negate(package.Read<ChainNegated>().Link); break;
            case GameMessage.ChainDisabled: Disable(package.Read<ChainDisabled>().Link); break;
            case GameMessage.ChainEnd: EndChain(); break;
            case GameMessage.Attack: DeclareAttack(package.Read<Attack>()); break;
            case GameMessage.Battle: Fight(package.Read<Battle>()); break;
            case GameMessage.AttackDisabled: ES_hint = Loc.Text("The attack was negated"); break;
        }
    }

    /// <summary>The side of the engine's player whom the message is about.</summary>
    private int SideOf(int player) =>
        change.Side = player is 0 or 1 ? Setup.LocalPlayer(player) : throw new InvalidDataException($"There is no player {player}.");

    private GameCard? Find(CardPlace place) => Found(Cards.GCS_Get(Setup.ToGps(place)));

    /// <summary>Lists the card in the change, or reports that it is missing.</summary>
    private GameCard? Found(GameCard? card)
    {
        if (card is null) change.Problems.Add($"[Duel]: Not found card for {applying}.");
        else change.Cards.Add(card);
        return card;
    }

    /// <summary>The system texts that name a moment.</summary>
    private static class Moments
    {
        public const int InDamageStep = 40;
        public const int PositionChanged = 1600;
        public const int Set = 1601;
        public const int ControlChanged = 1602;
        public const int Summoned = 1604;
        public const int SpSummoned = 1606;
        public const int FlipSummoned = 1608;
    }
}
