using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>
/// A position and what is done from it. It begins in the first player's main phase, who may attack at once; decks hold a few
/// weak monsters. Zones are answered by themselves, the leftmost free one first, and nobody responds until told to.
/// </summary>
internal sealed class Scene : IDisposable
{
    public static readonly int Filler = CardPool.Monster(1, 100, 100);

    private readonly TestCards cards = new();
    private readonly ManagedDuel duel;
    private readonly List<byte[]> heard = [];
    private byte[] prompt = [];

    public Scene(uint seed = 1)
    {
        duel = (ManagedDuel)new ManagedEngine(cards, logic: cards).CreateDuel(seed);
        duel.AttacksInFirstTurn = true;
        for (var player = 0; player < 2; player++) duel.SetPlayer(player, 8000, 0, 1);
        duel.Problem = problem =>
        {
            if (!problem.Contains("but there is no script/")) Problems.Add(problem); // many cards only have to lie there, or have effects in C#
        };
    }

    public List<string> Problems { get; } = [];

    public ManagedDuel Duel => duel;

    public IReadOnlyList<byte[]> Messages => heard;

    public Table Table => duel.Table;

    /// <summary>Everything told since the last look, as numbers.</summary>
    public IEnumerable<GameMessage> Heard => heard.Select(message => (GameMessage)message[0]);

    /// <summary>The data of the hints of one kind, since the last look.</summary>
    public List<int> Hints(HintKind kind) =>
        [.. heard.Where(message => message[0] == (byte)GameMessage.Hint && message[1] == (byte)kind).Select(message => BitConverter.ToInt32(message, 3))];

    /// <summary>The open prompt without its number.</summary>
    public MessageReader PromptBody => new(prompt.AsSpan(1));

    public GameMessage Prompt => (GameMessage)prompt[0];

    /// <summary>The last answer was against the rules.</summary>
    public bool IsRefused => heard[^1][0] == (byte)GameMessage.Retry;

    public bool TrustsCards
    {
        set => cards.TrustsCards = value;
    }

    /// <summary>Chances to respond are put before the test.</summary>
    public bool Responds { get; set; }

    /// <summary>Zones are chosen by the test.</summary>
    public bool ChoosesZones { get; set; }

    public int Winner => heard[^1] is [(byte)GameMessage.Win, var winner, ..] ? winner : throw new InvalidOperationException("Nobody has won yet.");

    public WinReason WinReason => (WinReason)heard[^1][2];

    /// <summary>Makes a card with effects. Give the same one to several places to have several copies.</summary>
    public int Card(CardData printed, params Func<Card, Effect>[] effects) => cards.Add(printed, effects);

    /// <summary>The same with its effects in Lua: the body of its "initial_effect", where the card is c and its own table s.</summary>
    public int Scripted(CardData printed, string effects, string functions = "") =>
        cards.Add(printed, $"local s, id = GetID()\n{functions}\nfunction s.initial_effect(c)\n{effects}\nend");

    /// <summary>A script that is no card's own.</summary>
    public void Script(string name, string text) => cards.Add(name, text);

    public Scene Life(int player, int lifePoints, int startHand = 0)
    {
        duel.SetPlayer(player, lifePoints, startHand, 1);
        return this;
    }

    public Scene Deck(int player, params int[] codes) => Put(player, CardLocation.Deck, CardPosition.FaceDownDefence, codes);

    public Scene Hand(int player, params int[] codes) => Put(player, CardLocation.Hand, CardPosition.FaceDownDefence, codes);

    public Scene Grave(int player, params int[] codes) => Put(player, CardLocation.Grave, CardPosition.FaceUpAttack, codes);

    public Scene Extra(int player, params int[] codes) => Put(player, CardLocation.Extra, CardPosition.FaceDownDefence, codes);

    public Scene Field(int player, params int[] codes) => Put(player, CardLocation.MonsterZone, CardPosition.FaceUpAttack, codes);

    public Scene Defending(int player, params int[] codes) => Put(player, CardLocation.MonsterZone, CardPosition.FaceUpDefence, codes);

    public Scene FaceDown(int player, params int[] codes) => Put(player, CardLocation.MonsterZone, CardPosition.FaceDownDefence, codes);

    public Scene Backrow(int player, params int[] codes) => Put(player, CardLocation.SpellZone, CardPosition.FaceDownDefence, codes);

    public Scene Partner(int player, params int[] codes)
    {
        foreach (var code in codes) duel.AddTagCard(code, player, CardLocation.Deck);
        return this;
    }

    /// <summary>Starts the duel. Both decks get fillers unless told otherwise.</summary>
    public Scene Begin(int fillers = 5, int generation = 5)
    {
        for (var i = 0; i < 2 * fillers; i++) Deck(i % 2, Filler);
        duel.Start(DuelOptions.WithRule(DuelOptions.NoDeckShuffle, generation));
        return Run();
    }

    public Scene Do(IdleCommand command, int code = 0) => Answer(new CommandAnswer(command, IndexOf(command, code)).Value);

    public Scene Do(BattleCommand command, int code = 0) => Answer(new CommandAnswer(command, code == 0 ? 0 : IndexOfAttacker(code)).Value);

    public bool Offers(IdleCommand command, int code) => IndexOf(command, code) >= 0;

    /// <summary>Chooses cards by their codes, or declines with none.</summary>
    public Scene Choose(params int[] codes)
    {
        var offered = OfferedCodes();
        var indexes = new byte[codes.Length];
        for (var i = 0; i < codes.Length; i++)
        {
            indexes[i] = (byte)offered.IndexOf(codes[i]);
            offered[indexes[i]] = -1;
        }
        if (codes.Length == 0) return Answer(CardsAnswer.None);
        var answer = new MessageWriter();
        new CardsAnswer([.. new byte[FixedCards], .. indexes]).Write(ref answer);
        duel.Answer(answer.Written);
        return Run();
    }

    public Scene Yes() => Answer(1);

    public Scene No() => Answer(0);

    /// <summary>Activates the offered effect of this card in answer to something.</summary>
    public Scene Chain(int code) => Answer(OfferedCodes().IndexOf(code));

    public Scene Pass() => Answer(-1);

    public Scene Answer(int value)
    {
        duel.Answer(value);
        return Run();
    }

    public Scene Answer(params byte[] answer)
    {
        duel.Answer(answer);
        return Run();
    }

    /// <summary>Answers at random until the next command, or the end of the duel.</summary>
    public Scene AnswerAtRandom(uint seed)
    {
        var player = new RandomPlayer(seed, cards, [Filler]);
        while (Prompt != GameMessage.SelectIdleCmd && !IsRefused && duel.Status != DuelStatus.Ended) Answer(player.AnswerTo(prompt).ToArray());
        return this;
    }

    public Scene EndTurn() => Do(IdleCommand.EndTurn);

    /// <summary>The player attacks; the next prompt is whatever follows, mostly the choice of a target.</summary>
    public Scene Attack(int code, int target = 0)
    {
        if (Prompt == GameMessage.SelectIdleCmd) Do(IdleCommand.EnterBattlePhase);
        Do(BattleCommand.Attack, code);
        return target == 0 ? this : Choose(target);
    }

    /// <summary>Forgets the messages so far.</summary>
    public Scene Forget()
    {
        heard.Clear();
        return this;
    }

    public List<int> OfferedCodes()
    {
        var body = new MessageReader(prompt.AsSpan(1));
        var codes = new List<int>();
        switch (Prompt)
        {
            case GameMessage.SelectCard:
                foreach (var card in SelectCard.Read(ref body).Cards) codes.Add(card.Code);
                break;
            case GameMessage.SelectTribute:
                foreach (var card in SelectTribute.Read(ref body).Cards) codes.Add(card.Code);
                break;
            case GameMessage.SelectSum:
                foreach (var card in SelectSum.Read(ref body).Cards) codes.Add(card.Code);
                break;
            case GameMessage.SelectUnselect:
                foreach (var card in SelectUnselect.Read(ref body).Cards) codes.Add(card.Code);
                break;
            case GameMessage.SelectChain:
                foreach (var effect in SelectChain.Read(ref body).Effects) codes.Add(effect.Code);
                break;
            case GameMessage.SortChain:
                foreach (var card in SortChain.Read(ref body).Cards) codes.Add(card.Code);
                break;
            default:
                throw new InvalidOperationException($"{Prompt} offers no cards.");
        }
        return codes;
    }

    public void Dispose() => duel.Dispose();

    /// <summary>How many cards are in before anything is chosen. An answer begins with as many.</summary>
    private int FixedCards
    {
        get
        {
            var body = new MessageReader(prompt.AsSpan(1));
            return Prompt == GameMessage.SelectSum ? SelectSum.Read(ref body).FixedCards.Length : 0;
        }
    }

    private Scene Put(int player, CardLocation location, CardPosition position, int[] codes)
    {
        foreach (var code in codes)
        {
            var zone = 0;
            if ((location & CardLocation.Onfield) != 0)
                while (Table.At(player, location, zone) is not null) zone++;
            duel.AddCard(code, player, player, location, zone, position);
        }
        return this;
    }

    private Scene Run()
    {
        while (true)
        {
            var status = duel.Process();
            foreach (var message in new MessageBatch(duel.TakeMessages())) heard.Add(message.ToArray());
            if (status == DuelStatus.Ended) return this;
            if (status == DuelStatus.Running) continue;
            if (((GameMessage)heard[^1][0]).IsPrompt()) prompt = heard[^1];
            if (IsRefused) return this;
            if (Prompt == GameMessage.SelectPlace && !ChoosesZones) AnswerPlace();
            else if (Prompt == GameMessage.SelectChain && !Responds) duel.Answer(-1);
            else return this;
        }
    }

    private void AnswerPlace()
    {
        var body = new MessageReader(prompt.AsSpan(1));
        var place = SelectPlace.Read(ref body);
        var answer = new MessageWriter();
        answer.One(Zones.PlaceOf(place.Player, ~place.Blocked));
        duel.Answer(answer.Written);
    }

    private int IndexOf(IdleCommand command, int code)
    {
        var body = new MessageReader(prompt.AsSpan(1));
        var choices = SelectIdleCmd.Read(ref body);
        if (command == IdleCommand.Activate) return IndexOf(choices.Effects, code);
        var list = command switch
        {
            IdleCommand.Summon => choices.Summons,
            IdleCommand.SpecialSummon => choices.SpecialSummons,
            IdleCommand.ChangePosition => choices.PositionChanges,
            IdleCommand.SetMonster => choices.MonsterSets,
            IdleCommand.SetSpell => choices.SpellSets,
            _ => default,
        };
        for (var i = 0; i < list.Length; i++)
            if (list[i].Code == code) return i;
        return code == 0 ? 0 : -1;
    }

    private static int IndexOf(ReadOnlySpan<ListedEffect> effects, int code)
    {
        for (var i = 0; i < effects.Length; i++)
            if (effects[i].Code == code) return i;
        return -1;
    }

    private int IndexOfAttacker(int code)
    {
        var body = new MessageReader(prompt.AsSpan(1));
        var attackers = SelectBattleCmd.Read(ref body).Attackers;
        for (var i = 0; i < attackers.Length; i++)
            if (attackers[i].Code == code) return i;
        return -1;
    }
}
