using System.Text;
using Corvane3.Loop;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>
/// A Lua state with a duel's limits on time and memory, for those who read card scripts outside of a duel. A driver script stands
/// between: only plain values, and tables of them, pass. One thread at a time.
/// </summary>
public sealed class ScriptBox : IDisposable
{
    /// <summary>Tables can hold each other, or one many times over, so that their entries are counted together.</summary>
    private const int MaxDepth = 4, MaxEntries = 2_000;

    private readonly ScriptState state = new(version: 0);
    private readonly int driver;

    /// <param name="text">Returns the function that <see cref="Call"/> calls.</param>
    public ScriptBox(string name, string text)
    {
        state.CountInstructions();
        var lua = state.Rent();
        byte[] chunk = [.. ScriptLibrary.Tables, .. Encoding.UTF8.GetBytes(text)];
        if (lua.LoadBuffer(chunk, "@" + name, "t") != LuaStatus.OK || state.Resume(lua, 0, long.MaxValue, out _) != LuaStatus.OK)
            throw new InvalidOperationException(lua.ToString(-1, callMetamethod: false));
        driver = lua.Ref(LuaRegistry.Index);
        state.Return(lua);
    }

    /// <summary>Returns the result: null, a bool, long, double or string, or a dictionary of such.</summary>
    /// <param name="allowance">How many instructions it may take. Afterwards, how many are left.</param>
    /// <param name="answer">Returns the answer to a value that the driver yields.</param>
    /// <exception cref="InvalidDataException">The script failed, ran out of memory, or says too much.</exception>
    /// <exception cref="TimeoutException">It took more than the allowed instructions, for which the time of answers counts as well.</exception>
    public object? Call(ref long allowance, Func<object?, object?> answer, params ReadOnlySpan<object?> arguments)
    {
        var maxCharge = allowance / 4; // the first answer may have to load much
        var lua = state.Rent();
        try
        {
            lua.RawGetInteger(LuaRegistry.Index, driver);
            lua.CheckStack(arguments.Length);
            foreach (var argument in arguments) Push(lua, argument);
            for (var count = arguments.Length; ; count = 1)
            {
                var status = state.Resume(lua, count, allowance, out var results);
                allowance -= state.Instructions + InstructionMeter.Interval;
                var left = MaxEntries;
                var value = results == 0 ? null : Read(lua, lua.GetTop(), MaxDepth, ref left);
                if (status == LuaStatus.OK) return value;
                if (status != LuaStatus.Yield) throw new InvalidDataException(value as string ?? "");
                if (results == 0 || allowance <= 0) throw new TimeoutException("the script runs too long");
                lua.Pop(results);
                var asked = ThreadTime.Nanoseconds;
                Push(lua, answer(value));
                allowance -= Math.Min(InstructionMeter.ChargeFor(ThreadTime.Nanoseconds - asked), maxCharge);
            }
        }
        finally
        {
            ScriptState.Reset(lua);
            state.Return(lua);
        }
    }

    public void Dispose() => state.Dispose();

    private static void Push(Lua lua, object? value)
    {
        switch (value)
        {
            case null: lua.PushNil(); break;
            case string text: lua.PushString(text); break;
            case bool flag: lua.PushBoolean(flag); break;
            default: lua.PushInteger(Convert.ToInt64(value, null)); break;
        }
    }

    private static object? Read(Lua lua, int index, int depth, ref int left) => lua.Type(index) switch
    {
        LuaType.Boolean => lua.ToBoolean(index),
        LuaType.Number when lua.IsInteger(index) => lua.ToInteger(index),
        LuaType.Number => lua.ToNumber(index),
        LuaType.String => lua.ToString(index, callMetamethod: false),
        LuaType.Table when depth > 0 && lua.CheckStack(3) => ReadTable(lua, index, depth - 1, ref left),
        _ => (object?)null,
    };

    private static Dictionary<object, object?> ReadTable(Lua lua, int index, int depth, ref int left)
    {
        var table = new Dictionary<object, object?>();
        for (lua.PushNil(); lua.Next(index); lua.Pop(1))
        {
            if (--left < 0) throw new InvalidDataException("the script says too much");
            if (Read(lua, lua.GetTop() - 1, 0, ref left) is { } key) table[key] = Read(lua, lua.GetTop(), depth, ref left);
        }
        return table;
    }
}
