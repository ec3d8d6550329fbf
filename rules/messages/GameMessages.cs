using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>What can be said of messages by their number alone.</summary>
public static class GameMessages
{
    private delegate void Reading(scoped ref MessageReader from);

    private static readonly Reading?[] Readings = ListReadings();

    /// <summary>Messages that wait for an answer.</summary>
    public static bool IsPrompt(this GameMessage message) => message is
        >= GameMessage.SelectBattleCmd and <= GameMessage.SelectChain or
        >= GameMessage.SelectPlace and <= GameMessage.SelectUnselect or
        >= GameMessage.AnnounceRace and <= GameMessage.AnnounceNumber;

    /// <summary>The engine's player whom a prompt asks.</summary>
    public static int AskedPlayer(ReadOnlySpan<byte> prompt) => prompt[0] == (byte)GameMessage.SelectSum ? prompt[2] : prompt[1];

    /// <summary>How long the first message of a batch is, its number included.</summary>
    public static int LengthOfFirst(ReadOnlySpan<byte> batch)
    {
        var reading = Readings[batch[0]] ?? throw new InvalidDataException($"No engine message has the number {batch[0]}.");
        var from = new MessageReader(batch[1..]);
        reading(ref from);
        return from.Position + 1;
    }

    private static Reading?[] ListReadings()
    {
        var all = new Reading?[256];
        foreach (var bare in (ReadOnlySpan<GameMessage>)
                 [
                     GameMessage.Retry, GameMessage.Waiting, GameMessage.ReverseDeck, GameMessage.Summoned, GameMessage.SpSummoned,
                     GameMessage.FlipSummoned, GameMessage.ChainEnd, GameMessage.AttackDisabled, GameMessage.DamageStepStart,
                     GameMessage.DamageStepEnd,
                 ])
            all[(int)bare] = (ref _) => { };
        Add<Hint>();
        Add<Start>();
        Add<Win>();
        Add<UpdateData>();
        Add<UpdateCard>();
        Add<SelectBattleCmd>();
        Add<SelectIdleCmd>();
        Add<SelectEffectYn>();
        Add<SelectYesNo>();
        Add<SelectOption>();
        Add<SelectCard>();
        Add<SelectChain>();
        Add<SelectPlace>();
        Add<SelectPosition>();
        Add<SelectTribute>();
        Add<SortChain>();
        Add<SelectCounter>();
        Add<SelectSum>();
        Add<SelectDisfield>();
        Add<SortCard>();
        Add<SelectUnselect>();
        Add<ConfirmDecktop>();
        Add<ConfirmCards>();
        Add<ShuffleDeck>();
        Add<ShuffleHand>();
        Add<RefreshDeck>();
        Add<SwapGraveDeck>();
        Add<ShuffleSetCard>();
        Add<DeckTop>();
        Add<ShuffleExtra>();
        Add<NewTurn>();
        Add<NewPhase>();
        Add<Move>();
        Add<PosChange>();
        Add<Set>();
        Add<Swap>();
        Add<FieldDisabled>();
        Add<Summoning>();
        Add<SpSummoning>();
        Add<FlipSummoning>();
        Add<Chaining>();
        Add<Chained>();
        Add<ChainSolving>();
        Add<ChainSolved>();
        Add<ChainNegated>();
        Add<ChainDisabled>();
        Add<RandomSelected>();
        Add<BecomeTarget>();
        Add<Draw>();
        Add<Damage>();
        Add<Recover>();
        Add<Equip>();
        Add<LpUpdate>();
        Add<Unequip>();
        Add<CardTarget>();
        Add<CancelTarget>();
        Add<PayLpCost>();
        Add<AddCounter>();
        Add<RemoveCounter>();
        Add<Attack>();
        Add<Battle>();
        Add<TossCoin>();
        Add<TossDice>();
        Add<AnnounceRace>();
        Add<AnnounceAttrib>();
        Add<AnnounceCard>();
        Add<AnnounceNumber>();
        Add<CardHint>();
        Add<TagSwap>();
        Add<ReloadField>();
        Add<AiName>();
        Add<ShowHint>();
        Add<PlayerHint>();
        Add<MatchKill>();
        return all;

        void Add<T>() where T : IMessage<T>, allows ref struct => all[(int)T.Id] = (ref from) => T.Read(ref from);
    }
}
