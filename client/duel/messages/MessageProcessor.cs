using ArcanSharp.KelWrapper.Enums;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>A consumer of a duel's messages, with one handler for each kind. A message with lists is only valid until its handler's first await.</summary>
public abstract class MessageProcessor(DuelSession session)
{
    protected static Task Done => Task.CompletedTask;

    protected DuelSession Session { get; } = session;

    protected DuelState State => Session.State;

    protected DuelSetup Setup => Session.Setup;

    /// <summary>Called when the duel's view ends.</summary>
    public virtual void Dispose()
    {
    }

    /// <summary>Decodes the message and calls its handler. Unknown kinds are ignored.</summary>
    public virtual Task Process(Package package) => package.Id switch
    {
        GameMessage.Retry => GameMessage_Retry(),
        GameMessage.Hint => GameMessage_Hint(package.Read<Hint>()),
        GameMessage.Waiting => GameMessage_Waiting(),
        GameMessage.Start => GameMessage_Start(package.Read<Start>()),
        GameMessage.Win => GameMessage_Win(package.Read<Win>()),
        GameMessage.UpdateData => GameMessage_UpdateData(package.Read<UpdateData>()),
        GameMessage.UpdateCard => GameMessage_UpdateCard(package.Read<UpdateCard>()),
        GameMessage.SelectBattleCmd => GameMessage_SelectBattleCmd(package.Read<SelectBattleCmd>()),
        GameMessage.SelectIdleCmd => GameMessage_SelectIdleCmd(package.Read<SelectIdleCmd>()),
        GameMessage.SelectEffectYn => GameMessage_SelectEffectYn(package.Read<SelectEffectYn>()),
        GameMessage.SelectYesNo => GameMessage_SelectYesNo(package.Read<SelectYesNo>()),
        GameMessage.SelectOption => GameMessage_SelectOption(package.Read<SelectOption>()),
        GameMessage.SelectCard => GameMessage_SelectCard(package.Read<SelectCard>()),
        GameMessage.SelectChain => GameMessage_SelectChain(package.Read<SelectChain>()),
        GameMessage.SelectPlace => GameMessage_SelectPlace(package.Read<SelectPlace>()),
        GameMessage.SelectPosition => GameMessage_SelectPosition(package.Read<SelectPosition>()),
        GameMessage.SelectTribute => GameMessage_SelectTribute(package.Read<SelectTribute>()),
        GameMessage.SortChain => GameMessage_SortChain(package.Read<SortChain>()),
        GameMessage.SelectCounter => GameMessage_SelectCounter(package.Read<SelectCounter>()),
        GameMessage.SelectSum => GameMessage_SelectSum(package.Read<SelectSum>()),
        GameMessage.SelectDisfield => GameMessage_SelectDisfield(package.Read<SelectDisfield>()),
        GameMessage.SortCard => GameMessage_SortCard(package.Read<SortCard>()),
        GameMessage.SelectUnselect => GameMessage_SelectUnselect(package.Read<SelectUnselect>()),
        GameMessage.ConfirmDecktop => GameMessage_ConfirmDecktop(package.Read<ConfirmDecktop>()),
        GameMessage.ConfirmCards => GameMessage_ConfirmCards(package.Read<ConfirmCards>()),
        GameMessage.ShuffleDeck => GameMessage_ShuffleDeck(package.Read<ShuffleDeck>()),
        GameMessage.ShuffleHand => GameMessage_ShuffleHand(package.Read<ShuffleHand>()),
        GameMessage.RefreshDeck => GameMessage_RefreshDeck(package.Read<RefreshDeck>()),
        GameMessage.SwapGraveDeck => GameMessage_SwapGraveDeck(package.Read<SwapGraveDeck>()),
        GameMessage.ShuffleSetCard => GameMessage_ShuffleSetCard(package.Read<ShuffleSetCard>()),
        GameMessage.ReverseDeck => GameMessage_ReverseDeck(),
        GameMessage.DeckTop => GameMessage_DeckTop(package.Read<DeckTop>()),
        GameMessage.ShuffleExtra => GameMessage_ShuffleExtra(package.Read<ShuffleExtra>()),
        GameMessage.NewTurn => GameMessage_NewTurn(package.Read<NewTurn>()),
        GameMessage.NewPhase => GameMessage_NewPhase(package.Read<NewPhase>()),
        GameMessage.Move => GameMessage_Move(package.Read<Move>()),
        GameMessage.PosChange => GameMessage_PosChange(package.Read<PosChange>()),
        GameMessage.Set => GameMessage_Set(package.Read<Set>()),
        GameMessage.Swap => GameMessage_Swap(package.Read<Swap>()),
        GameMessage.FieldDisabled => GameMessage_FieldDisabled(package.Read<FieldDisabled>()),
        GameMessage.Summoning => GameMessage_Summoning(package.Read<Summoning>()),
        GameMessage.Summoned => GameMessage_Summoned(),
        GameMessage.SpSummoning => GameMessage_SpSummoning(package.Read<SpSummoning>()),
        GameMessage.SpSummoned => GameMessage_SpSummoned(),
        GameMessage.FlipSummoning => GameMessage_FlipSummoning(package.Read<FlipSummoning>()),
        GameMessage.FlipSummoned => GameMessage_FlipSummoned(),
        GameMessage.Chaining => GameMessage_Chaining(package.Read<Chaining>()),
        GameMessage.Chained => GameMessage_Chained(package.Read<Chained>()),
        GameMessage.ChainSolving => GameMessage_ChainSolving(package.Read<ChainSolving>()),
        GameMessage.ChainSolved => GameMessage_ChainSolved(package.Read<ChainSolved>()),
        GameMessage.ChainEnd => GameMessage_ChainEnd(),
        GameMessage.ChainNegated => GameMessage_ChainNegated(package.Read<ChainNegated>()),
        GameMessage.ChainDisabled => GameMessage_ChainDisabled(package.Read<ChainDisabled>()),
        GameMessage.RandomSelected => GameMessage_RandomSelected(package.Read<RandomSelected>()),
        GameMessage.BecomeTarget => GameMessage_BecomeTarget(package.Read<BecomeTarget>()),
        GameMessage.Draw => GameMessage_Draw(package.Read<Draw>()),
        GameMessage.Damage => GameMessage_Damage(package.Read<Damage>()),
        GameMessage.Recover => GameMessage_Recover(package.Read<Recover>()),
        GameMessage.Equip => GameMessage_Equip(package.Read<Equip>()),
        GameMessage.LpUpdate => GameMessage_LpUpdate(package.Read<LpUpdate>()),
        GameMessage.Unequip => GameMessage_Unequip(package.Read<Unequip>()),
        GameMessage.CardTarget => GameMessage_CardTarget(package.Read<CardTarget>()),
        GameMessage.CancelTarget => GameMessage_CancelTarget(package.Read<CancelTarget>()),
        GameMessage.PayLpCost => GameMessage_PayLpCost(package.Read<PayLpCost>()),
        GameMessage.AddCounter => GameMessage_AddCounter(package.Read<AddCounter>()),
        GameMessage.RemoveCounter => GameMessage_RemoveCounter(package.Read<RemoveCounter>()),
        GameMessage.Attack => GameMessage_Attack(package.Read<Attack>()),
        GameMessage.Battle => GameMessage_Battle(package.Read<Battle>()),
        GameMessage.AttackDisabled => GameMessage_AttackDisabled(),
        GameMessage.DamageStepStart => GameMessage_DamageStepStart(),
        GameMessage.DamageStepEnd => GameMessage_DamageStepEnd(),
        GameMessage.TossCoin => GameMessage_TossCoin(package.Read<TossCoin>()),
        GameMessage.TossDice => GameMessage_TossDice(package.Read<TossDice>()),
        GameMessage.AnnounceRace => GameMessage_AnnounceRace(package.Read<AnnounceRace>()),
        GameMessage.AnnounceAttrib => GameMessage_AnnounceAttrib(package.Read<AnnounceAttrib>()),
        GameMessage.AnnounceCard => GameMessage_AnnounceCard(package.Read<AnnounceCard>()),
        GameMessage.AnnounceNumber => GameMessage_AnnounceNumber(package.Read<AnnounceNumber>()),
        GameMessage.CardHint => GameMessage_CardHint(package.Read<CardHint>()),
        GameMessage.TagSwap => GameMessage_TagSwap(package.Read<TagSwap>()),
        GameMessage.ReloadField => GameMessage_ReloadField(package.Read<ReloadField>()),
        GameMessage.AiName => GameMessage_AiName(package.Read<AiName>()),
        GameMessage.ShowHint => GameMessage_ShowHint(package.Read<ShowHint>()),
        GameMessage.PlayerHint => GameMessage_PlayerHint(package.Read<PlayerHint>()),
        GameMessage.MatchKill => GameMessage_MatchKill(package.Read<MatchKill>()),
        GameMessage.augur_chat => GameMessage_augur_chat(package.Read<RecordedChat>()),
        GameMessage.augur_name => GameMessage_augur_name(package.Read<RecordedNames>()),
        GameMessage.augur_quit => GameMessage_augur_quit(),
        _ => Done,
    };

    protected GameCard? CardAt(CardPlace place) => State.Cards.GCS_Get(Setup.ToGps(place));

    protected virtual Task GameMessage_Retry() => Done;
    protected virtual Task GameMessage_Hint(Hint message) => Done;
    protected virtual Task GameMessage_Waiting() => Done;
    protected virtual Task GameMessage_Start(Start message) => Done;
    protected virtual Task GameMessage_Win(Win message) => Done;
    protected virtual Task GameMessage_UpdateData(UpdateData message) => Done;
    protected virtual Task GameMessage_UpdateCard(UpdateCard message) => Done;
    protected virtual Task GameMessage_SelectBattleCmd(SelectBattleCmd message) => Done;
    protected virtual Task GameMessage_SelectIdleCmd(SelectIdleCmd message) => Done;
    protected virtual Task GameMessage_SelectEffectYn(SelectEffectYn message) => Done;
    protected virtual Task GameMessage_SelectYesNo(SelectYesNo message) => Done;
    protected virtual Task GameMessage_SelectOption(SelectOption message) => Done;
    protected virtual Task GameMessage_SelectCard(SelectCard message) => Done;
    protected virtual Task GameMessage_SelectChain(SelectChain message) => Done;
    protected virtual Task GameMessage_SelectPlace(SelectPlace message) => Done;
    protected virtual Task GameMessage_SelectPosition(SelectPosition message) => Done;
    protected virtual Task GameMessage_SelectTribute(SelectTribute message) => Done;
    protected virtual Task GameMessage_SortChain(SortChain message) => Done;
    protected virtual Task GameMessage_SelectCounter(SelectCounter message) => Done;
    protected virtual Task GameMessage_SelectSum(SelectSum message) => Done;
    protected virtual Task GameMessage_SelectDisfield(SelectDisfield message) => Done;
    protected virtual Task GameMessage_SortCard(SortCard message) => Done;
    protected virtual Task GameMessage_SelectUnselect(SelectUnselect message) => Done;
    protected virtual Task GameMessage_ConfirmDecktop(ConfirmDecktop message) => Done;
    protected virtual Task GameMessage_ConfirmCards(ConfirmCards message) => Done;
    protected virtual Task GameMessage_ShuffleDeck(ShuffleDeck message) => Done;
    protected virtual Task GameMessage_ShuffleHand(ShuffleHand message) => Done;
    protected virtual Task GameMessage_RefreshDeck(RefreshDeck message) => Done;
    protected virtual Task GameMessage_SwapGraveDeck(SwapGraveDeck message) => Done;
    protected virtual Task GameMessage_ShuffleSetCard(ShuffleSetCard message) => Done;
    protected virtual Task GameMessage_ReverseDeck() => Done;
    protected virtual Task GameMessage_DeckTop(DeckTop message) => Done;
    protected virtual Task GameMessage_ShuffleExtra(ShuffleExtra message) => Done;
    protected virtual Task GameMessage_NewTurn(NewTurn message) => Done;
    protected virtual Task GameMessage_NewPhase(NewPhase message) => Done;
    protected virtual Task GameMessage_Move(Move message) => Done;
    protected virtual Task GameMessage_PosChange(PosChange message) => Done;
    protected virtual Task GameMessage_Set(Set message) => Done;
    protected virtual Task GameMessage_Swap(Swap message) => Done;
    protected virtual Task GameMessage_FieldDisabled(FieldDisabled message) => Done;
    protected virtual Task GameMessage_Summoning(Summoning message) => Done;
    protected virtual Task GameMessage_Summoned() => Done;
    protected virtual Task GameMessage_SpSummoning(SpSummoning message) => Done;
    protected virtual Task GameMessage_SpSummoned() => Done;
    protected virtual Task GameMessage_FlipSummoning(FlipSummoning message) => Done;
    protected virtual Task GameMessage_FlipSummoned() => Done;
    protected virtual Task GameMessage_Chaining(Chaining message) => Done;
    protected virtual Task GameMessage_Chained(Chained message) => Done;
    protected virtual Task GameMessage_ChainSolving(ChainSolving message) => Done;
    protected virtual Task GameMessage_ChainSolved(ChainSolved message) => Done;
    protected virtual Task GameMessage_ChainEnd() => Done;
    protected virtual Task GameMessage_ChainNegated(ChainNegated message) => Done;
    protected virtual Task GameMessage_ChainDisabled(ChainDisabled message) => Done;
    protected virtual Task GameMessage_RandomSelected(RandomSelected message) => Done;
    protected virtual Task GameMessage_BecomeTarget(BecomeTarget message) => Done;
    protected virtual Task GameMessage_Draw(Draw message) => Done;
    protected virtual Task GameMessage_Damage(Damage message) => Done;
    protected virtual Task GameMessage_Recover(Recover message) => Done;
    protected virtual Task GameMessage_Equip(Equip message) => Done;
    protected virtual Task GameMessage_LpUpdate(LpUpdate message) => Done;
    protected virtual Task GameMessage_Unequip(Unequip message) => Done;
    protected virtual Task GameMessage_CardTarget(CardTarget message) => Done;
    protected virtual Task GameMessage_CancelTarget(CancelTarget message) => Done;
    protected virtual Task GameMessage_PayLpCost(PayLpCost message) => Done;
    protected virtual Task GameMessage_AddCounter(AddCounter message) => Done;
    protected virtual Task GameMessage_RemoveCounter(RemoveCounter message) => Done;
    protected virtual Task GameMessage_Attack(Attack message) => Done;
    protected virtual Task GameMessage_Battle(Battle message) => Done;
    protected virtual Task GameMessage_AttackDisabled() => Done;
    protected virtual Task GameMessage_DamageStepStart() => Done;
    protected virtual Task GameMessage_DamageStepEnd() => Done;
    protected virtual Task GameMessage_TossCoin(TossCoin message) => Done;
    protected virtual Task GameMessage_TossDice(TossDice message) => Done;
    protected virtual Task GameMessage_AnnounceRace(AnnounceRace message) => Done;
    protected virtual Task GameMessage_AnnounceAttrib(AnnounceAttrib message) => Done;
    protected virtual Task GameMessage_AnnounceCard(AnnounceCard message) => Done;
    protected virtual Task GameMessage_AnnounceNumber(AnnounceNumber message) => Done;
    protected virtual Task GameMessage_CardHint(CardHint message) => Done;
    protected virtual Task GameMessage_TagSwap(TagSwap message) => Done;
    protected virtual Task GameMessage_ReloadField(ReloadField message) => Done;
    protected virtual Task GameMessage_AiName(AiName message) => Done;
    protected virtual Task GameMessage_ShowHint(ShowHint message) => Done;
    protected virtual Task GameMessage_PlayerHint(PlayerHint message) => Done;
    protected virtual Task GameMessage_MatchKill(MatchKill message) => Done;
    protected virtual Task GameMessage_augur_chat(RecordedChat message) => Done;
    protected virtual Task GameMessage_augur_name(RecordedNames message) => Done;
    protected virtual Task GameMessage_augur_quit() => Done;
}
