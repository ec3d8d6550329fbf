using System.Runtime.InteropServices;
using System.Text;
using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// A rules engine in a library that the user names. Such libraries take one call at a time, so all duels share a lock.
/// </summary>
public sealed unsafe class NativeEngine : IRulesEngine
{
    private const int MaxScriptLength = 0x20000;
    private const int MaxLogLineLength = 256;
    private const int Seeds = 8;

    private readonly ICardSource cards;
    private readonly IScriptSource scripts;
    private readonly nint library;
    private readonly Dictionary<nint, NativeDuel> duels = [];

    // The library calls them for as long as it is loaded, so they are kept.
    private readonly CardReader cardReader;
    private readonly ScriptReader scriptReader;
    private readonly MessageHandler messageHandler;
    private readonly byte* script = (byte*)NativeMemory.Alloc(MaxScriptLength);

    internal NativeEngine(Func<string, nint> find, ICardSource cards, IScriptSource scripts, nint library = 0)
    {
        (this.cards, this.scripts, this.library) = (cards, scripts, library);
        (cardReader, scriptReader, messageHandler) = (ReadCard, ReadScript, ReadLog);
        Calls = new NativeCalls(find);
        Calls.SetCardReader(Marshal.GetFunctionPointerForDelegate(cardReader));
        Calls.SetScriptReader(Marshal.GetFunctionPointerForDelegate(scriptReader));
        Calls.SetMessageHandler(Marshal.GetFunctionPointerForDelegate(messageHandler));
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate uint CardReader(uint code, CardData* into);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate byte* ScriptReader(byte* name, int* length);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate uint MessageHandler(nint duel, uint type);

    /// <summary>The name of the library's file.</summary>
    public string Name { get; init; } = "";

    internal NativeCalls Calls { get; }

    internal Lock Gate { get; } = new();

    /// <summary>
    /// Loads a library and tries it with one known monster: an engine that reads card data in another layout is refused.
    /// </summary>
    /// <exception cref="NativeEngineException">The library cannot be used.</exception>
    public static NativeEngine Load(string file, ICardSource cards, IScriptSource scripts, int knownMonster)
    {
        nint library;
        try
        {
            library = NativeLibrary.Load(Path.GetFullPath(file));
        }
        catch (Exception failure) when (failure is DllNotFoundException or BadImageFormatException)
        {
            throw new NativeEngineException($"\"{file}\" cannot be loaded: {failure.Message}", failure);
        }
        var engine = new NativeEngine(name => NativeLibrary.TryGetExport(library, name, out var entry) ? entry : 0, cards, scripts, library)
        {
            Name = Path.GetFileName(file),
        };
        engine.Probe(knownMonster);
        return engine;
    }

    public IRulesDuel CreateDuel(uint seed)
    {
        lock (Gate) return Open(Calls.CreateDuel(seed));
    }

    /// <summary>An older library takes a single seed. It gets one that follows from the others, so that a replay goes the same way.</summary>
    public IRulesDuel CreateDuel(ReadOnlySpan<uint> seeds)
    {
        if (seeds.Length != Seeds) throw new ArgumentException($"A duel has {Seeds} seeds, not {seeds.Length}.");
        if (Calls.CreateDuelV2 == null)
        {
            var random = new MtRandom();
            random.Reset(seeds);
            return CreateDuel(random.Rand());
        }
        lock (Gate)
            fixed (uint* first = seeds) return Open(Calls.CreateDuelV2(first));
    }

    /// <summary>Ends the duels that are still open.</summary>
    public void Dispose()
    {
        foreach (var duel in duels.Values.ToArray()) duel.Dispose();
        NativeMemory.Free(script);
        if (library != 0) NativeLibrary.Free(library);
    }

    internal void Probe(int knownMonster)
    {
        if (!cards.TryGet(knownMonster, out var known)) throw new NativeEngineException($"There is no card {knownMonster} to try the engine with.");
        using var duel = CreateDuel(1);
        duel.AddCard(knownMonster, 0, 0, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
        var from = new MessageReader(duel.QueryCard(0, CardLocation.Deck, 0, Query.Code | Query.Type | Query.Attack | Query.Defence));
        var told = from.Left <= CardQuery.HiddenLength ? default : CardQuery.Read(ref from);
        if ((told.Code, told.Type, told.Attack, told.Defence) != (known.Code, known.Type, known.Attack, known.Defense))
            throw new NativeEngineException(
                $"The engine reads card data in another way: it takes card {knownMonster} for {told.Code} with {told.Attack} attack.");
    }

    internal void Close(nint handle)
    {
        lock (Gate)
            if (duels.Remove(handle)) Calls.EndDuel(handle);
    }

    private NativeDuel Open(nint handle)
    {
        if (handle == 0) throw new NativeEngineException("The engine makes no duel.");
        var duel = new NativeDuel(this, handle);
        duels.Add(handle, duel);
        return duel;
    }

    private uint ReadCard(uint code, CardData* into)
    {
        if (cards.TryGet((int)code, out var card)) *into = card;
        return code;
    }

    private byte* ReadScript(byte* name, int* length)
    {
        var path = Marshal.PtrToStringUTF8((nint)name) ?? "";
        if (path.StartsWith("./", StringComparison.Ordinal)) path = path[2..];
        if (scripts.Read(path) is not { } text) return null;
        if (text.Length > MaxScriptLength)
        {
            Log.Warn($"Script {path} is longer than {MaxScriptLength} bytes and was refused.");
            return null;
        }
        text.CopyTo(new Span<byte>(script, MaxScriptLength));
        *length = text.Length;
        return script;
    }

    private uint ReadLog(nint handle, uint type)
    {
        if (!duels.TryGetValue(handle, out var duel)) return 0;
        Span<byte> line = stackalloc byte[NativeDuel.BufferLength];
        fixed (byte* first = line) Calls.GetLogMessage(handle, first);
        line = line[..MaxLogLineLength];
        var end = line.IndexOf((byte)0);
        duel.Problem?.Invoke(Encoding.UTF8.GetString(end < 0 ? line : line[..end]));
        return 0;
    }
}
