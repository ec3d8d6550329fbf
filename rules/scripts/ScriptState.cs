using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using KeraLua;

namespace Corvane3.Rules;

/// <summary>
/// One Lua state with nothing in it that could reach files, the system or other code. Scripts run in coroutines only: a
/// script that runs too long is stopped by making it yield, never by an error. A state can serve one duel after another.
/// Lua takes a fifth longer when it counts instructions, so it does so only from the first script that nobody vouches for, and
/// for any script that has run for a second.
/// </summary>
internal sealed class ScriptState : IDisposable
{
    public const int MaxReadyCards = 200;

    private const long FewBytes = 4 << 20;
    private const int WatchMilliseconds = 1_000;

    /// <summary>Each kept script takes a few kilobytes, which are copied after every duel.</summary>
    private const int MaxKeptCards = 100;

    private static readonly int FirstUpValue = Lua.UpValueIndex(1), SecondUpValue = Lua.UpValueIndex(2);

    private static readonly unsafe LuaFunction Call =
        Marshal.GetDelegateForFunctionPointer<LuaFunction>((IntPtr)(delegate* unmanaged[Cdecl]<IntPtr, int>)&CallHost);

    private readonly ScriptMemory memory = new();
    private readonly List<Lua> threads = [];
    private readonly Stack<Lua> free = new();
    private readonly InstructionMeter meter = new();

    /// <summary>The hook. Kept here, since native code calls it as long as the state lives.</summary>
    private readonly LuaHookFunction hook;

    private readonly Lua main;
    private readonly GCHandle self;

    /// <summary>Ticks while a duel uses the state.</summary>
    private readonly Timer watch;

    private Func<Lua, int, int>? answer;
    private Lua[]? keptThreads;
    private HashSet<int> keptCards = [], earlierCards = [];
    private bool counts, keptCounts;
    private Lua? running;
    private int runs, watchedRun;
    private long fullAt = FewBytes;

    /// <summary>Takes the version of the scripts it is made for.</summary>
    public ScriptState(int version)
    {
        Version = version;
        main = memory.NewState();
        main.Encoding = Encoding.UTF8;
        main.OpenBasicLibrary();
        main.OpenStringLibrary();
        main.OpenTableLibrary();
        main.OpenMathLibrary();
        main.OpenCoroutineLibrary();
        main.SetTop(0);
        main.GarbageCollector(LuaGC.Stop, 0); // see Collect
        hook = (_, _) => CheckAllowance();
        self = GCHandle.Alloc(this, GCHandleType.Weak);
        watch = new Timer(Watch, new WeakReference<ScriptState>(this), Timeout.Infinite, Timeout.Infinite);
    }

    public int Version { get; }

    /// <summary>The codes of cards whose scripts have been loaded.</summary>
    public HashSet<int> Cards { get; private set; } = [];

    /// <summary>Those that the last two duels had to load. Loading them before the next duel and keeping them saves it that time.</summary>
    public IReadOnlyList<int> RepeatedCards { get; private set; } = [];

    /// <summary>Cards that have their functions when a duel begins, by what their script does.</summary>
    public Dictionary<CardForm, List<ReadyCard>> ReadyCards { get; } = [];

    /// <summary>How many numbers they have taken.</summary>
    public int ReadyCount { get; set; }

    /// <summary>Where the registry has the function that loads a card.</summary>
    public int Learn { get; set; }

    /// <summary>A script that nobody vouches for has run here since the state was new, or as it was kept.</summary>
    public bool HasStranger => counts;

    /// <summary>The last <see cref="Resume"/> was refused memory.</summary>
    public bool HasFilledMemory => memory.IsFull;

    /// <summary>How many instructions the last <see cref="Resume"/> took.</summary>
    public long Instructions => meter.Used;

    /// <summary>Begins to serve a duel.</summary>
    /// <param name="answer">Called when a script calls a function of the host, with the script and the number of the function.</param>
    public void Serve(Func<Lua, int, int> answer)
    {
        this.answer = answer;
        watch.Change(WatchMilliseconds, WatchMilliseconds);
    }

    /// <summary>Counts instructions from now on, so that every script is stopped if it runs too long.</summary>
    public void CountInstructions()
    {
        if (counts) return;
        counts = true;
        SetHook(main);
        foreach (var thread in threads) SetHook(thread);
    }

    /// <summary>Remembers what has been loaded so far.</summary>
    public void Keep()
    {
        keptThreads = [.. free];
        keptCards = [.. Cards];
        keptCounts = counts;
        memory.Keep();
    }

    public void Add(CardForm form, ReadyCard card)
    {
        if (!ReadyCards.TryGetValue(form, out var copies)) ReadyCards[form] = copies = [];
        copies.Add(card);
    }

    /// <summary>Forgets whatever happened since. False when there is nothing to go back to.</summary>
    public bool Restore()
    {
        if (keptThreads is null) return false;
        answer = null;
        watch.Change(Timeout.Infinite, Timeout.Infinite);
        lock (watch) memory.Restore();
        fullAt = FewBytes;
        counts = keptCounts;
        free.Clear();
        threads.Clear();
        threads.AddRange(keptThreads);
        foreach (var thread in keptThreads) free.Push(thread);
        RepeatedCards = keptCards.Count < MaxKeptCards ? [.. Cards.Where(code => earlierCards.Contains(code) && !keptCards.Contains(code))] : [];
        (earlierCards, Cards) = (Cards, [.. keptCards]);
        return true;
    }

    /// <summary>A coroutine that does nothing yet. Give it back when it has finished or failed.</summary>
    public Lua Rent()
    {
        if (free.TryPop(out var thread)) return thread;
        thread = main.NewThread(); // with the hook that the main one has
        main.Ref(LuaRegistry.Index); // or it would be collected
        threads.Add(thread);
        return thread;
    }

    public void Return(Lua thread)
    {
        LuaStack.Clear(thread.Handle);
        free.Push(thread);
    }

    /// <summary>Puts a function of the host on the stack.</summary>
    public void PushFunction(Lua thread, int number)
    {
        thread.PushInteger(number);
        thread.PushLightUserData(GCHandle.ToIntPtr(self));
        thread.PushCClosure(Call, 2);
    }

    /// <summary>
    /// Runs a coroutine until it is done, fails or asks for something. What it leaves stands on its stack. Status yield
    /// without any value means that it ran too long.
    /// </summary>
    public LuaStatus Resume(Lua thread, int arguments, long allowance, out int results)
    {
        var before = running;
        running = thread;
        runs++;
        meter.Start(allowance, isTimed: counts);
        memory.IsFull = false;
        memory.IsLimited = true;
        var status = thread.Resume(null!, arguments, out results);
        memory.IsLimited = false;
        running = before;
        if (meter.IsExhausted) SetHook(thread); // see Interrupt
        if (running is null && memory.Used > fullAt) Collect();
        if (counts) meter.Stop();
        if (status > LuaStatus.Yield) results = 1;
        return status;
    }

    /// <summary>Stops a coroutine for good, so that it can be used again.</summary>
    public static void Reset(Lua thread)
    {
        thread.ResetThread();
        thread.SetTop(0);
    }

    /// <summary>Makes the running script yield at the first instruction where it can.</summary>
    public void Interrupt()
    {
        meter.Exhaust();
        running!.SetHook(hook, LuaHookMask.Count, 1);
    }

    public void Dispose()
    {
        watch.Dispose();
        lock (watch) memory.Dispose();
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int CallHost(IntPtr lua) => AnswerCall(lua);

    /// <summary>A method that native code calls must not use <see cref="LuaStack"/> itself: a garbage collection just then would crash it.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static int AnswerCall(IntPtr lua)
    {
        var state = (ScriptState)GCHandle.FromIntPtr(LuaStack.Pointer(lua, SecondUpValue)).Target!;
        state.memory.IsLimited = false;
        var results = state.answer!(state.running!, (int)LuaStack.Integer(lua, FirstUpValue));
        if (state.counts) state.CountCall(results);
        state.memory.IsLimited = true;
        return results;
    }

    /// <summary>Slow calls are not left to the next tick, which may be hundreds of them away.</summary>
    private void CountCall(int results)
    {
        meter.CountCall(results);
        if (meter.IsExhausted) Interrupt();
    }

    /// <summary>Collects garbage. Most duels end before there is enough to be worth it.</summary>
    private void Collect()
    {
        main.GarbageCollector(LuaGC.Collect, 0);
        fullAt = Math.Max(FewBytes, 2 * memory.Used);
    }

    private void SetHook(Lua thread) =>
        thread.SetHook(hook, counts ? LuaHookMask.Count : LuaHookMask.Disabled, InstructionMeter.Interval);

    private static void Watch(object? reference)
    {
        if (((WeakReference<ScriptState>)reference!).TryGetTarget(out var state)) state.CountLongRun();
    }

    /// <summary>
    /// Counts the instructions of a script that has run since the last tick, so that even a trusted one is stopped in the end. Setting
    /// a hook is all that Lua allows another thread. The lock keeps the memory in place meanwhile.
    /// </summary>
    private void CountLongRun()
    {
        lock (watch)
        {
            if (answer is not null && !counts && runs == watchedRun) running?.SetHook(hook, LuaHookMask.Count, InstructionMeter.Interval);
            watchedRun = runs;
        }
    }

    /// <summary>A metamethod under a native library function cannot yield; trying it would raise an error through managed code.</summary>
    private void CheckAllowance()
    {
        if (!meter.IsExhausted) meter.Tick();
        if (!meter.IsExhausted) return;
        if (running!.IsYieldable) running.Yield(0);
        else Interrupt();
    }
}
