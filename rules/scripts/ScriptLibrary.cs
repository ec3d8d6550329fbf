using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;
using Corvane3.Loop;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>Compiles scripts once and lends them to all duels of an engine. Any thread may ask.</summary>
internal sealed class ScriptLibrary(IScriptSource source)
{
    private static readonly int MaxStates = Environment.ProcessorCount;

    private static readonly byte[] ByteOrderMark = [0xEF, 0xBB, 0xBF];

    private readonly ConcurrentDictionary<string, CompiledScript> scripts = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<int, CardForm> forms = [];
    private readonly ConcurrentBag<ScriptState> states = [];
    private int version;

    /// <summary>The table functions that scripts get, to stand before another text.</summary>
    public static byte[] Tables { get; } = ReadOwn("tables.lua");

    /// <summary>What every duel starts with: the objects that scripts talk to. It comes with the program.</summary>
    public static CompiledScript Host { get; } = Compile("host.lua", [.. Tables, .. ReadOwn("host.lua")]);

    /// <summary>Returns a compiled script. It is read once, as long as its source does not change.</summary>
    public CompiledScript Find(string name)
    {
        ForgetOldScripts();
        return scripts.GetOrAdd(name, Load);
    }

    /// <summary>What the script of a card does when the card joins; null if it has not run yet.</summary>
    public CardForm? FormOf(int code)
    {
        ForgetOldScripts();
        return forms.GetValueOrDefault(code);
    }

    public void Add(int code, CardForm form) => forms[code] = form;

    /// <summary>A state that has served another duel and knows nothing of it any more. Null when there is none.</summary>
    public ScriptState? TakeState()
    {
        while (states.TryTake(out var old))
        {
            if (old.Version == source.Version) return old;
            old.Dispose();
        }
        return null;
    }

    public ScriptState NewState() => new(source.Version);

    public void TakeBack(ScriptState state)
    {
        if (states.Count < MaxStates && state.Restore()) states.Add(state);
        else state.Dispose();
    }

    /// <inheritdoc cref="IScriptSource.Describe"/>
    public string Describe(string mistake, params ReadOnlySpan<object?> values) => source.Describe(mistake, values);

    /// <inheritdoc cref="IScriptSource.WhyMissing"/>
    public string? WhyMissing(string name) => source.WhyMissing(name);

    private void ForgetOldScripts()
    {
        var now = source.Version;
        if (Interlocked.Exchange(ref version, now) == now) return;
        scripts.Clear();
        forms.Clear();
    }

    /// <summary>Reads the script anew.</summary>
    public CompiledScript Load(string name)
    {
        var isTrusted = source.IsTrusted(name); // the first such question may take long, which no script is charged for
        var begun = ThreadTime.Nanoseconds;
        var script = source.Read(name) switch
        {
            null => default,
            { Length: > IScriptSource.MaxLength } => new CompiledScript(null, $"{name} is too long for a script."),
            var text => Compile(name, text) with { IsTrusted = isTrusted },
        };
        return script == default || isTrusted ? script : script with { Cost = InstructionMeter.ChargeFor(ThreadTime.Nanoseconds - begun) };
    }

    public static CompiledScript Compile(string name, byte[] text)
    {
        if (text.AsSpan().StartsWith(ByteOrderMark)) text = text[ByteOrderMark.Length..];
        using var lua = new Lua(openLibs: false) { Encoding = Encoding.UTF8 };
        if (lua.LoadBuffer(text, "@" + name, "t") != LuaStatus.OK) return new CompiledScript(null, lua.ToString(-1));

        var chunk = new MemoryStream();
        LuaWriter writer = Write;
        lua.Dump(writer, IntPtr.Zero, stripDebug: false);
        GC.KeepAlive(writer); // native code holds only a function pointer, which does not keep the delegate alive
        return new CompiledScript(chunk.ToArray(), null);

        int Write(IntPtr state, IntPtr bytes, UIntPtr count, IntPtr data)
        {
            var part = new byte[(int)count];
            Marshal.Copy(bytes, part, 0, part.Length);
            chunk.Write(part);
            return 0;
        }
    }

    private static byte[] ReadOwn(string name)
    {
        using var stream = typeof(ScriptLibrary).Assembly.GetManifestResourceStream(name)!;
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        return text;
    }
}
