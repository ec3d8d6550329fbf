/*
 * Holds a duel at the first player's free choice and runs a caller's code inside it as the
 * operation of a summoning procedure tied to a card in hand. GoOn plays up to the next
 * SelectIdleCmd and keeps its bytes in prompt, which Do and Commands both decode. Do stores the
 * deed, answers with that special summon and goes on to the next such prompt. An empty prompt
 * means that none was reached, because the duel ended or the answers ran out.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>A duel in the first player's main phase where things happen because a trial says so, without any card that does them. Nobody responds.</summary>
internal sealed class Stage : IDisposable
{
    private const string Hand = "Moorwatch Volunteer";
    private const int MaxAnswers = 100;

    private readonly TrialCards cards;
    private readonly uint seed;
    private readonly Card hand;
    private Func<ManagedDuel, Step>? deed;
    private byte[] prompt = [];

    public Stage(TrialCards cards, ManagedDuel duel, uint seed)
    {
        (this.cards, Duel, this.seed) = (cards, duel, seed);
        // The board must put this card into the first player's hand, since Do finds its own offer
        // by this card's code.
        hand = duel.Table[0].Hand.Find(card => card.Code == cards.CodeOf(Hand))!;
        // The lambda reads deed only when it runs, so one effect serves each call of Do. It has to
        // be added before GoOn, or the first prompt would not offer it.
        duel.Effects.Add(new Effect { Kind = EffectKind.SummonProcedure, Card = hand, Range = CardLocation.Hand, Operation = _ => deed!(Duel) });
        GoOn();
    }

    public ManagedDuel Duel { get; }

    /// <summary>The effects that could have answered the last deed, by their cards and the numbers of their texts.</summary>
    public HashSet<(int Code, int Description)> Offered { get; } = [];

    /// <summary>False if the duel was over before.</summary>
    public bool Do(Func<ManagedDuel, Step> what)
    {
        if (prompt.Length == 0) return false;
        deed = what;
        // The first byte is the message's id, which GoOn has already checked.
        var body = new MessageReader(prompt.AsSpan(1));
        var offers = SelectIdleCmd.Read(ref body).SpecialSummons;
        for (var i = 0; i < offers.Length; i++)
            if (offers[i].Code == hand.Code) Duel.Answer(new CommandAnswer(IdleCommand.SpecialSummon, i).Value);
        GoOn();
        return prompt.Length > 0;
    }

    /// <summary>What the first player may do now, but for the cards left out.</summary>
    public HashSet<string> Commands(int without)
    {
        var body = new MessageReader(prompt.AsSpan(1));
        var offers = SelectIdleCmd.Read(ref body);
        var commands = new HashSet<string>();
        foreach (var card in offers.Summons) Add("summon", card.Code);
        foreach (var card in offers.SpecialSummons) Add("special summon", card.Code);
        foreach (var card in offers.PositionChanges) Add("turn", card.Code);
        foreach (var card in offers.MonsterSets) Add("set", card.Code);
        foreach (var card in offers.SpellSets) Add("set", card.Code);
        foreach (var effect in offers.Effects) Add("activate", effect.Code);
        if (offers.CanEnterBattlePhase) commands.Add("battle");
        return commands;

        void Add(string what, int code)
        {
            // Cards are left out by code, so other copies of the card vanish too. Two copies of
            // another card give one entry, as their texts are equal.
            if (code != without) commands.Add($"{what} {cards.NameOf(code)}");
        }
    }

    public void Dispose() => Duel.Dispose();

    /// <summary>Plays on to the next free choice of the first player.</summary>
    private void GoOn()
    {
        Offered.Clear();
        prompt = [];
        var player = cards.Player(seed);
        // Answers are counted inside, one for each prompt that is not the awaited one, and the
        // limit is checked between batches.
        for (var answers = 0; answers < MaxAnswers && Duel.Process() != DuelStatus.Ended;)
            foreach (var message in new MessageBatch(Duel.TakeMessages()))
            {
                var id = (GameMessage)message[0];
                if (!id.IsPrompt()) continue;
                if (id == GameMessage.SelectIdleCmd)
                {
                    // A span cannot be kept in a field, so the bytes are copied.
                    prompt = message.ToArray();
                    return;
                }
                answers++;
                if (Decline(id, message) is { } no) Duel.Answer(no);
                else Duel.Answer(player.AnswerTo(message));
            }
    }

    /// <summary>
    /// Null means that no effect is being offered, and leaves the answer to the random player.
    /// </summary>
    private int? Decline(GameMessage id, ReadOnlySpan<byte> message)
    {
        var body = new MessageReader(message[1..]);
        if (id == GameMessage.SelectEffectYn)
        {
            var question = SelectEffectYn.Read(ref body);
            Offered.Add((question.Code, question.Description));
            return 0;
        }
        if (id != GameMessage.SelectChain) return null;
        var effects = SelectChain.Read(ref body).Effects;
        // -1 passes. A forced effect cannot be passed over, so its index replaces that; with
        // forced effects at 0 and 2 the answer is 2.
        var answer = -1;
        for (var i = 0; i < effects.Length; i++)
        {
            Offered.Add((effects[i].Code, effects[i].Description));
            if (effects[i].IsForced) answer = i;
        }
        return answer;
    }
}
