using Corvane3.Loop;
using KeraLua;

namespace Corvane3.Rules;

/// <content>How scripts are run, and what happens when they ask for something.</content>
internal sealed partial class CardScripts
{
    /// <summary>One value can depend on another, and that on a third.</summary>
    private const int MaxCallDepth = 20;

    /// <summary>The limits for one run of a script, which can wait for the host any number of times in between.</summary>
    private const int MaxRequests = 50_000, MaxInstructions = 10_000_000;

    /// <summary>
    /// The limits for the scripts of each player's cards together, between two answers of the players. Each resume counts, since it costs the host time, and so
    /// do the messages of the duel, which are kept.
    /// </summary>
    private const int MaxInstructionsPerStep = 16_000_000, InstructionsPerResume = 100, InstructionsPerByte = 20;

    private const string TooLongTogether = "scripts together run too long";

    /// <summary>How far out the line of a mistake is looked for: a script that calls itself without end has very many levels.</summary>
    private const int MaxShownLevels = 30;

    /// <summary>Effects that ran too long or out of memory once. They never run again, or each query of a value would cost that time anew.</summary>
    private readonly HashSet<int> stopped = [];

    /// <summary>By the cards' owner: a deck that uses up its time must not keep the other player's cards from working.</summary>
    private readonly long[] stepInstructions = new long[2];

    private readonly Stack<ScriptCall> free = new();
    private ScriptCall? running;
    private int depth, step;
    private bool isAnswering;

    /// <summary>The function that answers on the spot needs another script, so its answer does not count, and it is called once more while none runs.</summary>
    public bool MustWait { get; private set; }

    /// <summary>What a script says about a card, what a player does with it, or a use. It may look at everything and change nothing.</summary>
    public bool Test(ScriptedEffect effect, ScriptPart part, Activation? use, Card? card, int? player = null)
    {
        if (Look(effect, part, use, card, player) is not { } call) return false;
        var result = LuaStack.Boolean(call.Lua.Handle, 1) != 0;
        End(call);
        return result;
    }

    public int Number(ScriptedEffect effect, ScriptPart part, Card card)
    {
        if (Look(effect, part, null, card) is not { } call) return 0;
        var result = (int)call.Lua.ToNumber(1);
        End(call);
        return result;
    }

    /// <summary>Carries out a part of an effect. Wherever it needs a player, it waits.</summary>
    public async Step Do(ScriptedEffect effect, ScriptPart part, Activation use)
    {
        var table = TableOf(effect);
        if (table == 0 || stopped.Contains(table))
        {
            use.IsDisabled = true;
            return;
        }
        var call = Begin(part, use, effect.Owner, table);
        PushPart(call.Lua.Handle, table, part);
        LuaStack.PushInteger(call.Lua.Handle, use.Player);
        var values = 2;
        while (Resume(call, values) is { } asked)
        {
            values = await Fulfil(asked, call);
            if (part == ScriptPart.Operation) await Duel.Chain.Watch(isMidway: true);
        }
        var isUnpaid = part == ScriptPart.Cost && (call.HasFailed || (call.Lua.GetTop() > 0 && call.Lua.IsBoolean(-1) && !call.Lua.ToBoolean(-1)));
        if (isUnpaid) use.IsDisabled = true; // by a mistake, or the player changed their mind
        End(call);
    }

    private ScriptCall Begin(ScriptPart part, Activation? use, int owner = 0, int effect = 0)
    {
        var lua = (state ?? TakeState()).Rent();
        var call = free.TryPop(out var old) ? old : new ScriptCall(this);
        call.Begin(lua, part, use, owner, effect);
        return call;
    }

    private void End(ScriptCall call)
    {
        Duel.Supposition.UndoTo(call.Supposed);
        state!.Return(call.Lua);
        free.Push(call);
    }

    private ScriptCall? Look(ScriptedEffect effect, ScriptPart part, Activation? use, Card? card, int? player = null)
    {
        if (isAnswering)
        {
            MustWait = true;
            return null;
        }
        var table = TableOf(effect);
        if (table == 0 || stopped.Contains(table)) return null;
        if (!HasTimeLeft(effect.Owner))
        {
            Duel.Report(TooLongTogether); // without the work of a call: there may be a hundred thousand more
            return null;
        }
        if (depth == MaxCallDepth)
        {
            Duel.Report($"The effects of card {card?.Code ?? use?.Effect.Card?.Code} depend on too many others.");
            return null;
        }
        depth++;
        var call = Begin(part, use, effect.Owner, table);
        var lua = call.Lua.Handle;
        PushPart(lua, table, part);
        if (use is null)
        {
            Push(call.Lua, card);
            LuaStack.Swap(lua);
        }
        if ((use?.Player ?? player) is { } number) LuaStack.PushInteger(lua, number);
        var isDone = Finish(call, LuaStack.Top(lua) - 1);
        depth--;
        if (isDone) return call;
        End(call);
        return null;
    }

    /// <summary>0 when the script does not run.</summary>
    private int TableOf(ScriptedEffect effect)
    {
        if (effect.Table == 0) Wake(effect.Card!);
        return effect.Table;
    }

    /// <summary>Pushes a function of an effect, and the effect itself as its argument.</summary>
    private static void PushPart(IntPtr lua, int table, ScriptPart part)
    {
        LuaStack.PushEntry(lua, (int)LuaRegistry.Index, table);
        LuaStack.PushEntry(lua, -1, (int)part);
        LuaStack.Swap(lua);
    }

    /// <summary>Runs a script to its end, which must not need a player. False when it failed.</summary>
    private bool Finish(ScriptCall call, int arguments)
    {
        while (Resume(call, arguments) is { } asked)
        {
            if (asked.Now is null || (asked.ChangesDuel && call.IsQuestion))
            {
                Refuse(asked, call);
                return false;
            }
            arguments = FulfilNow(asked, call);
            if (arguments < 0) return false;
        }
        return !call.HasFailed;
    }

    private int Refuse(HostFunction asked, ScriptCall call) => Fail(call, $"{asked.Name} can only be used while an effect is carried out");

    private async Step<int> Fulfil(HostFunction asked, ScriptCall call)
    {
        if (call.IsQuestion && (asked.Now is null || asked.ChangesDuel)) return Refuse(asked, call);
        if (asked.Later is null) return FulfilNow(asked, call);
        try
        {
            return await asked.Later(call);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            return Fail(call, $"{asked.Name}: {failure.Message}");
        }
    }

    private int FulfilNow(HostFunction asked, ScriptCall call)
    {
        try
        {
            return asked.Now!(call);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            return Fail(call, $"{asked.Name}: {failure.Message}");
        }
    }

    /// <summary>Returns what the script asks for, or null when it has ended.</summary>
    private HostFunction? Resume(ScriptCall call, int arguments)
    {
        if (call.HasFailed) return null;
        call.EndRequest();
        ChargeAnswer(call);
        if (!HasTimeLeft(call.Owner))
        {
            Fail(call, TooLongTogether);
            return null;
        }
        running = call;
        var status = state!.Resume(call.Lua, arguments, MaxInstructions - call.Instructions, out var results);
        call.Instructions += state.Instructions;
        stepInstructions[call.Owner] += state.Instructions + InstructionsPerResume;
        if (call.HasFailed) ScriptState.Reset(call.Lua); // on the way, by a function that answered on the spot
        if (status == LuaStatus.OK || call.HasFailed) return null;
        if (status == LuaStatus.Yield && results > 0 && ++call.Requests <= MaxRequests)
        {
            (call.AskedAt, call.ToldBefore) = (state.HasStranger ? ThreadTime.Nanoseconds : 0, Duel.Messages.Length);
            return Called(HostFunctions.All[call.TakeRequest()]);
        }
        if (status == LuaStatus.Yield || state.HasFilledMemory) stopped.Add(call.Effect);
        Fail(call, status == LuaStatus.Yield ? "it runs too long" : call.Lua.ToString(-1, callMetamethod: false) ?? "an error without words");
        return null;
    }

    private HostFunction Called(HostFunction function)
    {
        if (recorded is not null) recorded.IsIncomplete |= !function.IsFixed;
        return function;
    }

    /// <summary>
    /// Charges a script for what the host has done for it. There is a limit, since effects of the other player may have answered, and a duel may go on in
    /// another thread, whose time has nothing to do with this.
    /// </summary>
    private void ChargeAnswer(ScriptCall call)
    {
        BeginStep();
        if (call.StepNumber != step) (call.StepNumber, call.Instructions) = (step, 0);
        else if (call.Requests > 0)
        {
            var time = call.AskedAt > 0 ? InstructionMeter.ChargeFor(ThreadTime.Nanoseconds - call.AskedAt) : 0;
            stepInstructions[call.Owner] += Math.Clamp(time + InstructionsPerByte * (Duel.Messages.Length - call.ToldBefore), 0, MaxInstructions / 4);
        }
    }

    /// <summary>
    /// True if the scripts have instructions left. They are counted anew only after a player has answered: until then nobody else can use the duel.
    /// </summary>
    private bool HasTimeLeft(int owner)
    {
        BeginStep();
        return stepInstructions[owner] <= MaxInstructionsPerStep;
    }

    private void BeginStep()
    {
        if (step == Duel.Steps) return;
        step = Duel.Steps;
        stepInstructions.AsSpan().Clear();
    }

    /// <summary>A mistake costs this one run, and a line in the log.</summary>
    private int Fail(ScriptCall call, string problem)
    {
        var where = "";
        if (call.Lua.Status == LuaStatus.Yield)
        {
            call.Lua.Traceback(call.Lua, 0);
            where = "\n" + call.Lua.ToString(-1);
        }
        Report(call, problem + where);
        ScriptState.Reset(call.Lua);
        call.HasFailed = true;
        return -1;
    }

    private void Report(ScriptCall call, string problem)
    {
        if (LineOfCard(call.Lua) is { } line && !problem.StartsWith(line, StringComparison.Ordinal)) problem = $"{line}: {problem}";
        Duel.Report(call.Use is { } use ? $"Script of {use.Effect.Card?.Code.ToString() ?? "a card"}, {call.Part}: {problem}" : problem);
    }

    /// <summary>Where the card's own script stands, such as "script/c1.lua:3". What failed may be a function that it called.</summary>
    private static string? LineOfCard(Lua lua)
    {
        var frame = default(LuaDebug);
        for (var level = 0; level < MaxShownLevels && lua.GetStack(level, ref frame) != 0; level++)
        {
            if (lua.GetInfo("Sl", ref frame) && frame.ShortSource.StartsWith("script/c", StringComparison.Ordinal) && char.IsAsciiDigit(frame.ShortSource[8]))
                return $"{frame.ShortSource}:{frame.CurrentLine}";
        }
        return null;
    }

    /// <summary>The script yields and asks again.</summary>
    private static int SayLater(Lua lua, HostFunction function)
    {
        if (!function.GivesGroup) return 0;
        lua.PushBoolean(false);
        return 1;
    }

    /// <summary>
    /// A script calls a function that answers on the spot, unless that takes another script. Nothing may be thrown through it,
    /// so a mistake stops it a little later.
    /// </summary>
    private int Answer(Lua lua, int number)
    {
        var function = Called(HostFunctions.All[number]);
        (isAnswering, MustWait) = (true, false);
        try
        {
            var results = function.Now!(running!);
            return MustWait ? SayLater(lua, function) : results;
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            Report(running!, $"{function.Name}: {failure.Message}");
            running!.HasFailed = true;
            state!.Interrupt();
            return 0;
        }
        finally
        {
            isAnswering = false;
        }
    }
}
