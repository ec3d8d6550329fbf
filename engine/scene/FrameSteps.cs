/*
 * Holds who is called in each frame and late frame of a tree, and who still waits for its first
 * frame. Each component keeps its own index in the lists, so a removal only empties a slot and
 * shifts nobody while a loop runs. After the loop the list is packed and the new indexes are
 * written back.
 */
namespace Corvane3.Engine.Scene;

/// <summary>The update lists of one tree. Components without a frame hook are not in them and cost nothing.</summary>
internal sealed class FrameSteps
{
    private readonly List<Component?> frame = [];
    private readonly List<Component?> late = [];
    private List<Component> newcomers = [];
    private List<Component> starting = [];

    public void Add(Component component, bool wantsFirstFrame)
    {
        // One that is switched off and on again before its first frame stands here twice;
        // RunFirstFrame ignores the second call.
        if (wantsFirstFrame) newcomers.Add(component);
        if (component.Traits.HasFrame) Enter(frame, component, ref component.FrameSlot);
        if (component.Traits.HasLateFrame) Enter(late, component, ref component.LateSlot);
    }

    public void Remove(Component component)
    {
        Leave(frame, ref component.FrameSlot);
        Leave(late, ref component.LateSlot);
    }

    public void RunFrame()
    {
        RunFirstFrames();
        var count = frame.Count; // components added during the loop start next frame
        // A hook may remove components that are still ahead, which leaves null in their slots.
        for (var i = 0; i < count; i++) frame[i]?.Tell(Hook.Frame);
        Close(frame, static (component, slot) => component.FrameSlot = slot);
    }

    public void RunLate()
    {
        RunFirstFrames();
        var count = late.Count;
        for (var i = 0; i < count; i++) late[i]?.Tell(Hook.LateFrame);
        Close(late, static (component, slot) => component.LateSlot = slot);
    }

    private void RunFirstFrames()
    {
        // The lists swap places, so that whoever a first frame switches on joins the other list
        // and not the one being walked. It goes on until nobody new has come.
        while (newcomers.Count > 0)
        {
            (newcomers, starting) = (starting, newcomers);
            foreach (var component in starting) component.RunFirstFrame();
            starting.Clear();
        }
    }

    private static void Enter(List<Component?> list, Component component, ref int slot)
    {
        slot = list.Count;
        list.Add(component);
    }

    private static void Leave(List<Component?> list, ref int slot)
    {
        if (slot >= 0) list[slot] = null;
        slot = -1;
    }

    /// <summary>Compacts the list after removals.</summary>
    private static void Close(List<Component?> list, Action<Component, int> move)
    {
        // Order is kept: A, null, B, null, C becomes A, B, C, where B moves to slot 1 and C to
        // slot 2, and the last two places are cut off.
        var kept = list.IndexOf(null);
        if (kept < 0) return;
        for (var i = kept + 1; i < list.Count; i++)
        {
            if (list[i] is not { } component) continue;
            list[kept] = component;
            move(component, kept++);
        }
        list.RemoveRange(kept, list.Count - kept);
    }
}
