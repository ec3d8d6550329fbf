using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>A script that runs for one purpose, with the arguments and results of whatever it calls the host for.</summary>
internal sealed class ScriptCall(CardScripts scripts)
{
    /// <summary>Arguments of a yielded call stand behind the number of the function.</summary>
    private int first;

    private IntPtr stack;
    private int arrivals;

    public CardScripts Scripts { get; } = scripts;

    public ManagedDuel Duel => Scripts.Duel;

    public Lua Lua { get; private set; } = null!;

    /// <summary>The use of an effect that the script is part of, if it is.</summary>
    public Activation? Use { get; private set; }

    public ScriptPart Part { get; private set; }

    /// <summary>How many cards were supposed to lie elsewhere when it began.</summary>
    public int Supposed { get; private set; }

    /// <summary>It is asked about something and must change nothing.</summary>
    public bool IsQuestion =>
        Duel.Supposition.Depth > 0 || Part is ScriptPart.Check or ScriptPart.Value or ScriptPart.Filter or ScriptPart.From or ScriptPart.While;

    /// <summary>Who uses the effect; without one, the turn player.</summary>
    public int Player => Use?.Player ?? Duel.TurnPlayer;

    /// <summary>It made a mistake and was stopped.</summary>
    public bool HasFailed { get; set; }

    /// <summary>How often it has waited for the host.</summary>
    public int Requests { get; set; }

    /// <summary>Whose card has the script; the first player for any other script.</summary>
    public int Owner { get; private set; }

    /// <summary>Where the registry has the table of the effect that runs; 0 for any other script.</summary>
    public int Effect { get; private set; }

    /// <summary>How many instructions it has run in step <see cref="StepNumber"/> of the duel.</summary>
    public long Instructions { get; set; }

    public int StepNumber { get; set; }

    /// <summary>The <see cref="ThreadTime"/> when it began to wait for the host; 0 while only trusted scripts run.</summary>
    public long AskedAt { get; set; }

    /// <summary>How many bytes of messages there were then.</summary>
    public long ToldBefore { get; set; }

    public int EffectsAdded { get; set; }

    /// <summary>What had been added to the value that the next effect sets.</summary>
    public List<(Effect Addition, int Since)>? Additions { get; set; }

    public int Count => LuaStack.Top(stack) - first;

    /// <summary>The link that a script means when it names none: the one before its own, else the one that resolves, else the last.</summary>
    public int OtherLink => Use is { Link: > 0 } use ? use.Link - 1 : Duel.Chain.Solving?.Link ?? Duel.Chain.Links.Count;

    /// <summary>An effect does nothing to its own card any more when that has left before.</summary>
    public bool HasLost(Card card) => Part == ScriptPart.Operation && Use is { HasLostCard: true } use && use.Card == card;

    /// <summary>Returns the cause of what the script does. The script may add bits of its own as this argument.</summary>
    public Cause CauseWith(int argument)
    {
        var cause = Use is null ? Cause.Rule(Player) : Part == ScriptPart.Cost ? Use.CostCause : Use.Cause;
        return cause.With((MoveReason)Int(argument));
    }

    public void Begin(Lua lua, ScriptPart part, Activation? use, int owner, int effect)
    {
        Lua = lua;
        stack = lua.Handle;
        Part = part;
        Use = use;
        Owner = owner;
        Effect = effect;
        first = 0;
        HasFailed = false;
        Requests = 0;
        Instructions = 0;
        EffectsAdded = 0;
        Additions = null;
        Supposed = Duel.Supposition.Depth;
        arrivals = Duel.Events.Arrivals;
    }

    /// <summary>How the card came to where it is. What an effect reacts to is judged as it happened, until the effect moves the card itself.</summary>
    public CardMove MoveOf(Card card) => Use is { } use && card.Arrival <= arrivals ? use.MoveOf(card) : card.LastMove;

    /// <summary>The host works for it while it waits, so its arguments lie deeper.</summary>
    public int TakeRequest()
    {
        first = 1;
        return (int)LuaStack.Integer(stack, 1);
    }

    public void EndRequest() => first = 0;

    public bool IsNone(int argument) => LuaStack.TypeAt(stack, first + argument) <= (int)LuaType.Nil;

    public int Int(int argument) => (int)LuaStack.Integer(stack, first + argument);

    public int Int(int argument, int otherwise) => IsNone(argument) ? otherwise : Int(argument);

    /// <summary>How much or how many, which is never less than nothing.</summary>
    public int Amount(int argument, int otherwise = 0) => Math.Max(0, Int(argument, otherwise));

    public bool Bool(int argument) => LuaStack.Boolean(stack, first + argument) != 0;

    public string Text(int argument) => Lua.ToString(first + argument, callMetamethod: false) ?? "";

    /// <summary>A player's number, also if the script got it wrong.</summary>
    public int PlayerOf(int argument) => Int(argument) & 1;

    public Card? CardOrNone(int argument) => Scripts.CardOf(LuaStack.Pointer(stack, first + argument));

    public Card Card(int argument) => CardOrNone(argument) ?? throw new ScriptUsageException($"argument {argument} has to be a card");

    /// <summary>Takes a card, or a group as scripts have them.</summary>
    public CardGroup Cards(int argument)
    {
        var group = Duel.Groups.Rent();
        var index = first + argument;
        if (Lua.IsTable(index))
        {
            var count = Math.Min(Lua.RawLen(index), ManagedDuel.MaxCards); // a table with gaps can claim any length
            for (var i = 1; i <= count; i++)
            {
                LuaStack.PushEntry(stack, index, i);
                if (Scripts.CardOf(LuaStack.Pointer(stack, -1)) is { } card) group.Add(card);
                Lua.Pop(1);
            }
        }
        else if (CardOrNone(argument) is { } card) group.Add(card);
        return group;
    }

    /// <summary>All arguments from this one on, as numbers.</summary>
    public int[] Ints(int from)
    {
        var numbers = new int[Math.Max(0, Count - from + 1)];
        for (var i = 0; i < numbers.Length; i++) numbers[i] = Int(from + i);
        return numbers;
    }

    /// <summary>The arguments from this one on, for a player to choose from. A question without an answer would never end.</summary>
    public int[] Choices(int from) =>
        Ints(from) is { Length: > 0 and <= byte.MaxValue } choices ? choices : throw new ScriptUsageException("there is nothing to choose from");

    /// <summary>The same for the bits of one argument.</summary>
    public int Choices(int argument, int possible) =>
        (Int(argument) & possible) is not 0 and var choices ? choices : throw new ScriptUsageException("there is nothing to choose from");

    public CardPosition Positions(int argument) =>
        IsNone(argument) ? CardPosition.FaceUp : (CardPosition)Choices(argument, (int)(CardPosition.FaceUp | CardPosition.FaceDown));

    public int Return()
    {
        if (first > 0) LuaStack.Clear(stack);
        return 0;
    }

    public int Return(int value)
    {
        Return();
        LuaStack.PushInteger(stack, value);
        return 1;
    }

    public int Return(bool value)
    {
        Return();
        LuaStack.PushBoolean(stack, value ? 1 : 0);
        return 1;
    }

    public int Return(Card? value)
    {
        Return();
        Scripts.Push(Lua, value);
        return 1;
    }

    /// <summary>One result for each card; the host's script makes a group of them.</summary>
    public int Return(CardGroup cards)
    {
        Return();
        Reserve(cards.Count);
        foreach (var card in cards) Scripts.Push(Lua, card);
        return cards.Count;
    }

    public int Return(ReadOnlySpan<byte> values)
    {
        Return();
        Reserve(values.Length);
        foreach (var value in values) LuaStack.PushInteger(stack, value);
        return values.Length;
    }

    private void Reserve(int results)
    {
        if (!Lua.CheckStack(results)) throw new ScriptUsageException("the script's stack is full");
    }
}
