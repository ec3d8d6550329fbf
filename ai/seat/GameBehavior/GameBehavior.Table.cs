using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private void RegisterPackets()
    {
        OnServer<ErrorMsg>(OnErrorMsg);
        OnServer(StocMessage.SelectHand, OnSelectHand);
        OnServer(StocMessage.SelectTp, OnSelectTp);
        OnServer(StocMessage.ChangeSide, SendDeck);
        OnServer<JoinGame>(OnJoinGame);
        OnServer<TypeChange>(OnTypeChange);
        OnServer(StocMessage.DuelEnd, OnDuelEnd);
        OnServer<Replay>(OnReplay);
        OnServer<TimeLimit>(OnTimeLimit);
        OnServer<HsPlayerEnter>(OnPlayerEnter);
        OnServer<HsPlayerChange>(OnPlayerChange);
        OnServer(StocMessage.TeammateSurrender, OnTeammateSurrender);
    }

    private void RegisterMessages()
    {
        On(GameMessage.Retry, OnRetry);
        On<Hint>(OnHint);
        On<Start>(OnStart);
        On<Win>(OnWin);
        On<NewTurn>(OnNewTurn);
        On<NewPhase>(OnNewPhase);
        On<PlayerHint>(OnPlayerHint);

        On<Damage>(damage => OnDamage(damage.Player, damage.Amount));
        On<PayLpCost>(cost => OnDamage(cost.Player, cost.Amount));
        On<Recover>(OnRecover);
        On<LpUpdate>(OnLpUpdate);

        On<Draw>(OnDraw);
        On<ShuffleDeck>(OnShuffleDeck);
        On<ShuffleHand>(OnShuffleHand);
        On<ShuffleExtra>(OnShuffleExtra);
        On<ShuffleSetCard>(OnShuffleSetCard);
        On<SwapGraveDeck>(OnSwapGraveDeck);
        On<TagSwap>(OnTagSwap);
        On<ConfirmCards>(OnConfirmCards);
        On<UpdateCard>(OnUpdateCard);
        On<UpdateData>(OnUpdateData);
        On<Move>(OnMove);
        On<Swap>(OnSwap);
        On<PosChange>(OnPosChange);

        On<Attack>(OnAttack);
        On<Battle>(OnBattle);
        On(GameMessage.AttackDisabled, OnAttackOver);

        On<Chaining>(OnChaining);
        On<ChainSolving>(link => _duel.SolvingChainIndex = link.Link);
        On<ChainNegated>(link => _duel.NegatedChainIndexList.Add(link.Link));
        On<ChainDisabled>(link => _duel.NegatedChainIndexList.Add(link.Link));
        On<ChainSolved>(link => _ai.OnChainSolved(link.Link));
        On(GameMessage.ChainEnd, OnChainEnd);
        On<BecomeTarget>(OnBecomeTarget);

        On<Summoning>(summon => OnSummoning(summon.Place));
        On<FlipSummoning>(summon => OnSummoning(summon.Place));
        On<SpSummoning>(OnSpSummoning);
        On(GameMessage.Summoned, _duel.CompleteSummon);
        On(GameMessage.FlipSummoned, _duel.CompleteSummon);
        On(GameMessage.SpSummoned, OnSpSummoned);

        On<Equip>(OnEquip);
        On<Unequip>(OnUnEquip);
        On<CardTarget>(OnCardTarget);
        On<CancelTarget>(OnCancelTarget);
        On<AddCounter>(added => CardAt(added.Card)?.Counters += added.Count);
        On<RemoveCounter>(removed => CardAt(removed.Card)?.Counters -= removed.Count);

        On<SelectBattleCmd>(OnSelectBattleCmd);
        On<SelectIdleCmd>(OnSelectIdleCmd);
        On<SelectEffectYn>(OnSelectEffectYn);
        On<SelectYesNo>(OnSelectYesNo);
        On<SelectOption>(OnSelectOption);
        On<SelectCard>(OnSelectCard);
        On<SelectChain>(OnSelectChain);
        On<SelectPlace>(OnSelectPlace);
        On<SelectPosition>(OnSelectPosition);
        On<SelectTribute>(OnSelectTribute);
        On(GameMessage.SortChain, () => _answer.Int(RanksAnswer.AsListed));
        On<SelectCounter>(OnSelectCounter);
        On<SelectSum>(OnSelectSum);
        On<SelectDisfield>(OnSelectDisfield);
        On<SortCard>(OnCardSorting);
        On<SelectUnselect>(OnSelectUnselectCard);
        On(GameMessage.RockPaperScissors, () => _answer.Int(ChooseHand()));
        On<AnnounceRace>(OnAnnounceRace);
        On<AnnounceAttrib>(OnAnnounceAttrib);
        On<AnnounceCard>(OnAnnounceCard);
        On<AnnounceNumber>(OnAnnounceNumber);
    }
}
