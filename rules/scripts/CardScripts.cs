using System.Runtime.InteropServices;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>The card scripts of one duel. It gets a Lua state when the first card with a script joins.</summary>
internal sealed partial class CardScripts(ScriptLibrary library) : ICardLogic, IDisposable
{
    private static readonly string[] Libraries =
    [
        "script/constant.lua", "script/library.lua", "script/procedures.lua", "script/fusion.lua", "script/actions.lua", "script/traits.lua",
        "script/families.lua",
    ];

    /// <summary>By the number under which scripts know them. The first ones are for <see cref="ScriptState.ReadyCards"/>.</summary>
    private readonly List<Card?> cards = new(capacity: ScriptState.MaxReadyCards + 128);

    private readonly Dictionary<int, Card?> samples = [];

    private ScriptState? state;

    public ManagedDuel Duel { get; private set; } = null!;

    public void AddEffects(ManagedDuel duel, Card card)
    {
        Duel = duel;
        Name(card);
        if (AddKnownEffects(card)) return;
        var (code, script) = ScriptOf(card);
        if (script.Problem is not null) duel.Report(script.Problem);
        else if (script == default && WhyScripted(card.Printed) is { } mistake)
            duel.Report(library.WhyMissing(NameOf(card.Code)) ?? library.Describe(mistake, card.Code, NameOf(card.Code)));
        if (script.Chunk is not null) LearnAndRecord(code, card, script);
    }

    /// <summary>
    /// A token that lies nowhere, to ask whether a player could summon one like it. It gets no effects: the question comes while those of the duel are listed.
    /// </summary>
    public Card? SampleOf(int token)
    {
        if (samples.TryGetValue(token, out var sample)) return sample;
        samples[token] = sample = Duel.Make(token, 0);
        if (sample is not null) Name(sample);
        return sample;
    }

    public bool Run(ManagedDuel duel, string script)
    {
        Duel = duel;
        var compiled = library.Load(script);
        if (compiled.Chunk is not null) return RunChunk(compiled, script);
        duel.Report(compiled.Problem ?? $"There is no script {script}.");
        return false;
    }

    public Card? CardOf(IntPtr pointer) => pointer > 0 && pointer <= cards.Count ? cards[(int)pointer - 1] : null;

    /// <summary>Scripts hold a card as a bare number of its own type: it costs nothing, and cannot be made up.</summary>
    public void Push(Lua lua, Card? card)
    {
        if (card is null) LuaStack.PushNil(lua.Handle);
        else LuaStack.PushPointer(lua.Handle, card.ScriptNumber + 1);
    }

    public void PushScript(Lua lua, int code, int owner)
    {
        if (Find(code, owner) is { Chunk: not null } script) PushChunk(lua, script, NameOf(code));
        else lua.PushNil();
    }

    public void Dispose()
    {
        if (state is { } used) library.TakeBack(used);
        state = null;
    }

    private void Name(Card card) => Name(card, ScriptState.MaxReadyCards + card.Number);

    private void Name(Card card, int number)
    {
        if (cards.Count <= number) CollectionsMarshal.SetCount(cards, number + 1);
        cards[number] = card;
        card.ScriptNumber = number;
    }

    /// <summary>A card without a script has that of the card whose name it bears.</summary>
    private (int Code, CompiledScript Script) ScriptOf(Card card)
    {
        var (code, script) = (card.Code, Find(card.Code, card.Owner));
        if (script == default && card.Printed.Alias != 0) script = Find(code = card.Printed.Alias, card.Owner);
        return (code, script);
    }

    private CompiledScript Find(int code, int owner)
    {
        if (!HasTimeLeft(owner)) return new CompiledScript(null, $"{NameOf(code)}: {TooLongTogether}");
        var script = library.Find(NameOf(code));
        stepInstructions[owner] += script.Cost;
        return script;
    }

    /// <summary>Says why the card should have a script, or null.</summary>
    private static string? WhyScripted(in CardData printed) => printed.HasEffect ? "Card {0} has an effect, but there is no {1}."
        : printed.IsExtraCard ? "Card {0} has a summon of its own, but there is no {1}." : null;

    private static string NameOf(int code) => $"script/c{code}.lua";

    /// <summary>Runs a card's script, or only loads it if there is no card. False when it has failed.</summary>
    private bool Learn(int code, Card? card, in CompiledScript script)
    {
        var call = Begin(ScriptPart.Operation, null, card?.Owner ?? 0);
        var lua = call.Lua;
        lua.RawGetInteger(LuaRegistry.Index, state!.Learn);
        lua.PushInteger(code);
        Push(lua, card);
        if (state.Cards.Add(code)) PushChunk(lua, script, NameOf(code));
        else lua.PushNil(); // further copies find the table of the first
        lua.PushBoolean(IsWaking(card));
        var isDone = Finish(call, 4);
        End(call);
        return isDone;
    }

    private bool RunChunk(in CompiledScript script, string name)
    {
        var call = Begin(ScriptPart.Operation, null);
        PushChunk(call.Lua, script, name);
        var isDone = Finish(call, 0);
        End(call);
        return isDone;
    }

    private void PushChunk(Lua lua, in CompiledScript script, string name)
    {
        if (!script.IsTrusted) state!.CountInstructions();
        lua.LoadBuffer(script.Chunk, name, "b");
    }

    /// <summary>Gives cards their functions: all values of that Lua type share one table.</summary>
    private static void GiveCardsTheirFunctions(Lua lua)
    {
        lua.PushLightUserData(1);
        lua.CreateTable(0, 1);
        lua.GetGlobal("Card");
        lua.SetField(-2, "__index");
        lua.SetMetaTable(-2);
    }

    private ScriptState TakeState()
    {
        state = library.TakeState();
        if (state is null) return NewState();
        state.Serve(Answer);
        GiveKeptFunctions();
        if (state.RepeatedCards.Count > 0) KeepRepeatedCards(state);
        return state;
    }

    private void KeepRepeatedCards(ScriptState old)
    {
        var before = old.Cards.Count;
        foreach (var code in old.RepeatedCards)
        {
            if (library.FormOf(code) is not { IsIncomplete: false } form) continue; // loading it could depend on the duel
            if (library.Find(NameOf(code)) is { Chunk: not null, IsTrusted: true } script && Learn(code, null, script)) WakeToKeep(form);
        }
        if (old.Cards.Count > before) old.Keep();
    }

    /// <summary>The host's script gets the functions of the host and gives the function that loads a card.</summary>
    private ScriptState NewState()
    {
        var fresh = state = library.NewState();
        fresh.Serve(Answer);
        var call = Begin(ScriptPart.Operation, null);
        var lua = call.Lua;
        lua.LoadBuffer(ScriptLibrary.Host.Chunk ?? throw new InvalidOperationException(ScriptLibrary.Host.Problem), "host.lua", "b");
        lua.LoadBuffer(HostFunctions.Bindings, "bindings", "b");
        lua.CreateTable(HostFunctions.All.Length, 0);
        for (var i = 0; i < HostFunctions.All.Length; i++)
        {
            if (HostFunctions.All[i].AlwaysYields) continue;
            fresh.PushFunction(lua, i);
            lua.RawSetInteger(-2, i);
        }
        if (!Finish(call, 2)) throw new InvalidOperationException("The host's script does not run.");
        fresh.Learn = lua.Ref(LuaRegistry.Index);
        GiveCardsTheirFunctions(lua);
        End(call);
        if (LoadLibraries()) fresh.Keep();
        return fresh;
    }

    /// <summary>False when something is wrong with them: then every duel is to say so.</summary>
    private bool LoadLibraries()
    {
        var isWhole = true;
        foreach (var name in Libraries)
        {
            var script = library.Find(name);
            if (script.Chunk is not null) isWhole &= RunChunk(script, name);
            else
            {
                Duel.Report(script.Problem ?? $"There is no {name}: card scripts will miss it.");
                isWhole = false;
            }
        }
        return isWhole;
    }
}
