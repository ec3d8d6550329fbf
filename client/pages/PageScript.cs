/*
 * Runs a page's script in a Jint engine and carries calls both ways. The constructor evaluates the
 * core, hands it a host object and keeps the tick and dispatch functions that it gives back; Run
 * then loads the shared scripts and the page. The script works on the stage through the host
 * functions, and the program reaches the script through Tick and Tell. Rendering happens on
 * demand: changed globals or a due wake time make WantsTick true. Exceptions are met at both
 * borders, in Answer for calls out of the script and in Try for calls into it.
 */
using System.Diagnostics;
using Acornima.Ast;
using Corvane3.Loop;
using Jint;
using Jint.Native;
using Jint.Runtime;
using Jint.Runtime.Interop;

namespace Corvane3.Pages;

/// <summary>The script of one page: an engine of its own with the core, the shared components and the page's file.</summary>
internal sealed class PageScript
{
    /// <summary>A component that contains itself ends in an error that the page survives.</summary>
    private const int MaxCallDepth = 400;
    private const int CallsInLog = 8;

    private readonly Jint.Engine engine;
    private readonly PageStage stage;
    private readonly PageGlobals globals;
    private readonly Func<double> now;
    /// <summary>
    /// The last value given out for each global and the script object made from it, so that an
    /// unchanged value stays the same object for the script.
    /// </summary>
    private readonly Dictionary<string, (object? Value, JsValue Script)> shown = new(StringComparer.Ordinal);
    private readonly JsValue tick;
    private readonly JsValue dispatch;
    /// <summary>
    /// Measured on the clock of now(). Infinity means that no timer waits.
    /// </summary>
    private double wakeTime = double.PositiveInfinity;

    public PageScript(PageStage stage, PageGlobals globals, Func<double> now)
    {
        // Has to run before the engine below is made, since it prepares the first engine of the
        // process in a special way.
        ScriptEngineStart.Ensure();
        (this.stage, this.globals, this.now) = (stage, globals, now);
        engine = new Jint.Engine(options =>
        {
            // Keeps pages from turning text into code, as eval and the Function constructor do.
            options.DisableStringCompilation();
            options.Constraints.MaxExecutionStackCount = MaxCallDepth;
        });
        var core = engine.Evaluate(PageFiles.Own.Read("core"));
        // The core is a function that is called just this once. The object that it returns must
        // carry tick and dispatch.
        var calls = engine.Invoke(core, MakeHost()).AsObject();
        (tick, dispatch) = (calls.Get("tick"), calls.Get("dispatch"));
    }

    /// <summary>True if something waits to be rendered, or a timer is due.</summary>
    public bool WantsTick => globals.HaveChanged || wakeTime <= now();

    public void Run(Prepared<Script> page)
    {
        // Both are read from the globals here and set as plain script variables, so a later change
        // of the global does not alter the variable.
        foreach (var name in new[] { "bridge", "screen" }) engine.SetValue(name, Global(name));
        Try("starting", () =>
        {
            // The page comes last, after the scripts that it builds on. All share one Try: if one
            // fails, those after it are skipped, the page included.
            engine.Execute(PageFiles.Own.Read("components"));
            engine.Execute(PageFiles.Own.Read("deck-chooser"));
            engine.Execute(PageFiles.Own.Read("sandbox-parts"));
            engine.Execute(PageFiles.Own.Read("table"));
            engine.Execute(page);
        });
    }

    /// <summary>Renders what changed, for so many seconds at most.</summary>
    public void Tick(double budget)
    {
        // Cleared before the core runs, because rendering may ask for the next wake. Clearing it
        // afterwards would lose that request.
        wakeTime = double.PositiveInfinity;
        // Only the names go along; the script gets the values through the host's "global".
        var changes = new JsArray(engine, [.. globals.TakeChanges().Select(name => (JsValue)name)]);
        Try("rendering", () => engine.Invoke(tick, changes, now(), budget));
    }

    public void Tell(int element, string listener, JsValue value) => Try(listener, () => engine.Invoke(dispatch, element, listener, value));

    public JsValue Make(params ReadOnlySpan<(string Name, JsValue Value)> members)
    {
        var result = new JsObject(engine);
        foreach (var (name, value) in members) result.Set(name, value);
        return result;
    }

    /// <summary>
    /// Arguments are taken by position. A missing one or one of the wrong type throws in the work,
    /// which Answer logs and turns into undefined.
    /// </summary>
    private JsObject MakeHost()
    {
        var host = new JsObject(engine);
        Add("create", given => stage.Create(Number(given[0]), given[1].AsString()));
        Add("set", given => stage.Set(Number(given[0]), given[1].AsString(), given[2]));
        Add("insert", given => stage.Insert(Number(given[0]), Number(given[1]), Number(given[2])));
        Add("remove", given => stage.Remove(Number(given[0])));
        Add("wake", _ => wakeTime = 0);
        // The earliest request wins: after wakeAt(5) and wakeAt(3), a wakeAt(9) leaves 3. The 0
        // that "wake" sets outlasts later positive times until the next Tick.
        Add("wakeAt", given => wakeTime = Math.Min(wakeTime, given[0].AsNumber()));
        Add("log", given => Log.Info($"{stage.Name}: {given[0]}"));
        Add("report", given => Report(given[0].ToString(), given[1].ToString(), given[2].ToString()));
        Answer("call", given => stage.Call(Number(given[0]), given[1].AsString(), given[2]));
        Answer("global", given => Global(given[0].AsString()));
        Answer("now", _ => now());
        // Seconds from an arbitrary start, good only for measuring spans. It is not the clock of
        // now(), which timers use.
        Answer("clock", _ => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency);
        return host;

        void Add(string name, Action<JsValue[]> work) => Answer(name, given =>
        {
            work(given);
            return JsValue.Undefined;
        });

        // A fault in here must not tear the core out of its work.
        void Answer(string name, Func<JsValue[], JsValue> work) => host.Set(name, new ClrFunction(engine, name, (_, given) =>
        {
            // Jint's own exceptions pass on to the engine. Other failures give undefined, which
            // the script cannot tell from a call without a result.
            try
            {
                return work(given);
            }
            catch (Exception failure) when (failure is not JintException)
            {
                Log.Error($"{stage.Name}: {name} {string.Join(' ', given.Take(2))} failed", failure);
                return JsValue.Undefined;
            }
        }));

        // The cast cuts off fractions, so 3.7 becomes 3.
        static int Number(JsValue value) => (int)value.AsNumber();
    }

    private JsValue Global(string name)
    {
        var value = globals[name];
        // Equal strings and numbers count as unchanged even if they were set again. An object
        // changed within, but equal to the one known, also gives the old script object; it takes
        // an unequal value to make a new one.
        if (shown.TryGetValue(name, out var known) && Equals(known.Value, value)) return known.Script;
        var script = value is null or string or bool or ValueType or Engine.Drawing.Texture
            ? BridgeObject.ToScript(engine, value)
            : BridgeObject.Of(engine, value);
        shown[name] = (value, script);
        return script;
    }

    private void Report(string message, string stack, string where)
    {
        var calls = stack.Split('\n', StringSplitOptions.RemoveEmptyEntries).Take(CallsInLog);
        Log.Error(string.Join('\n', [$"{stage.Name}: {message} in {where}", .. calls]));
    }

    /// <summary>
    /// Runs work of the script engine and logs its failure. The core catches what pages throw; what the engine itself throws must not stop the game either.
    /// </summary>
    private void Try(string what, Action work)
    {
        try
        {
            work();
        }
        catch (JintException failure)
        {
            // Only errors thrown as JavaScript carry a place; other engine failures are logged
            // with their message alone.
            var place = failure is JavaScriptException { Location: var at } ? $" at {at.SourceFile}:{at.Start.Line}" : "";
            Log.Error($"{stage.Name}: {failure.Message}{place}, in {what}");
        }
    }
}
