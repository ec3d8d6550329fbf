/*
 * Leads a component from joining a node to its end. Create comes first, once the node is active;
 * RefreshOn then switches it on or off and enters it in the tree's FrameSteps or takes it out,
 * which in turn call RunFirstFrame and Tell. NotifyDestroyed has to precede MarkDestroyed, as it
 * is silent once the mark is set. Hooks run inside Tell, so that an exception in one is logged and
 * does not stop the others.
 */
using Corvane3.Loop;

namespace Corvane3.Engine.Scene;

public abstract partial class Component
{
    private bool hadFirstFrame;
    private bool failedInFrame;

    /// <summary>The index in the tree's update list, or -1.</summary>
    internal int FrameSlot = -1;
    internal int LateSlot = -1;

    private ComponentKind? kind;
    internal ComponentKind Traits => kind ??= ComponentKind.Of(GetType());

    internal void Join(Node node)
    {
        if (Node is not null) throw new InvalidOperationException($"{GetType().Name} already belongs to {Node.Path}.");
        Node = node;
    }

    internal void Create()
    {
        if (created || IsDestroyed || !Node.ActiveInTree) return;
        // Set before the hook, so that a hook that leads back here does not run twice.
        created = true;
        Tell(Hook.Created);
    }

    /// <summary>Calls the enable or disable hook if the effective active state has changed.</summary>
    internal void RefreshOn()
    {
        var on = enabled && created && !IsDestroyed && Node.ActiveInTree;
        if (on == IsActive) return;
        // The state changes before any hook runs: a component that switches itself off in
        // OnEnabled comes back here and takes the other path.
        IsActive = on;
        wasSwitchedOff = !on;
        if (on)
        {
            // Entered before the hook, so that switching off within it finds the slots to empty.
            Node.Tree!.Steps.Add(this, wantsFirstFrame: Traits.HasFirstFrame && !hadFirstFrame);
            Tell(Hook.Enabled);
            return;
        }
        Node.Tree?.Steps.Remove(this);
        Fire(ref disabled);
        Tell(Hook.Disabled);
    }

    internal void RunFirstFrame()
    {
        // It may have been switched off while it waited. The flag then stays unset, and the next
        // switching on queues it again.
        if (hadFirstFrame || !IsActive) return;
        hadFirstFrame = true;
        Tell(Hook.FirstFrame);
    }

    internal void NotifyDestroyed()
    {
        if (created && !IsDestroyed) Tell(Hook.Destroyed);
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        Fire(ref disabled);
        Fire(ref destroyed);
    }

    internal void NotifyQuit()
    {
        if (created) Tell(Hook.Quit);
    }

    internal void Tell(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Created: OnCreated(); break;
                case Hook.Enabled: OnEnabled(); break;
                case Hook.FirstFrame: OnFirstFrame(); break;
                case Hook.Frame: OnFrame(); break;
                case Hook.LateFrame: OnLateFrame(); break;
                case Hook.Disabled: OnDisabled(); break;
                case Hook.Destroyed: OnDestroyed(); break;
                case Hook.Quit: OnQuit(); break;
            }
        }
        catch (Exception failure)
        {
            Report(hook, failure);
        }
    }

    /// <summary>Logs a failure; repeats are suppressed so that they do not flood the log.</summary>
    private void Report(Hook hook, Exception failure)
    {
        // Frame and late frame share one flag, so only the first failure of either is logged.
        // Other hooks report each failure.
        if (hook is Hook.Frame or Hook.LateFrame)
        {
            if (failedInFrame) return;
            failedInFrame = true;
        }
        Log.Error($"{GetType().Name} on {Node.Path} failed in {hook}", failure);
    }

    private void Fire(ref CancellationTokenSource? source)
    {
        var firing = source;
        // Cancel runs the callbacks at once; one that leads back here must find null, or the
        // source would fire again.
        source = null;
        if (firing is null) return;
        try
        {
            firing.Cancel();
        }
        catch (AggregateException failure)
        {
            Log.Error($"Somebody who waited for {GetType().Name} on {Node.Path} failed", failure);
        }
    }
}
