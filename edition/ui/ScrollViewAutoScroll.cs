/*
 * Runs a cycle of three steps, driven by OnFrame, which adds the frame's time to a counter and
 * compares it with the length of the current step. Enter changes the step and zeroes that counter,
 * so each step is timed from its own start. ResetScroll goes back to the first step, on enabling,
 * after the last wait, or when the content's rectangle changes.
 */
using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace LumoSystem;

/// <summary>Scrolls the area on its node by itself: waits, glides to the far end, waits, and begins again.</summary>
public sealed class ScrollViewAutoScroll : Component
{
    private const float UnitsPerSpeed = 50;

    private ScrollArea? area;
    private Rect lastRect;
    private Step step;
    private float elapsed;
    private float duration;

    public enum ScrollViewDirection { Horizontal, Vertical }

    public enum Step { BeginIdleStep, ScrollStep, EndIdleStep }

    /// <summary>The speed in 50 units a second.</summary>
    public float m_ScrollSpeed { get; set; }

    public float m_WaitTimeBegin { get; set; }

    public float m_WaitTimeEnd { get; set; }

    public void ResetScroll()
    {
        if (area?.Content is not { } content) return;
        // Remembered so that OnFrame can tell when the content has moved or changed size.
        lastRect = content.Area;
        area.Position = new Vector2(0, 1);
        Enter(Step.BeginIdleStep);
    }

    protected override void OnCreated() => area = Node.Get<ScrollArea>();

    protected override void OnEnabled() => ResetScroll();

    protected override void OnFrame()
    {
        if (area?.Content is not { } content || (area.Window ?? content.Node.Parent?.Rect) is not { } window) return;
        elapsed += (float)Node.Tree!.Loop.Clock.Delta;
        if (content.Area != lastRect || (step == Step.EndIdleStep && elapsed >= m_WaitTimeEnd)) ResetScroll();
        else if (step == Step.BeginIdleStep && elapsed >= m_WaitTimeBegin)
        {
            // The axis with more to travel sets the time: 200 units of overflow at speed 1 take
            // 200 / 50 = 4 seconds. With a positive speed, content that fits gives no positive
            // time, so the glide ends in the frame it begins.
            var seconds = (content.Size - window.Size) / (m_ScrollSpeed * UnitsPerSpeed);
            duration = seconds.X > seconds.Y ? seconds.X : seconds.Y;
            Enter(Step.ScrollStep);
        }
        if (step != Step.ScrollStep) return;
        // Both axes move together, from (0, 1) towards (1, 0); after 1 of 4 seconds the position
        // is (0.25, 0.75).
        if (elapsed < duration) area.Position = new Vector2(elapsed / duration, 1 - elapsed / duration);
        else Enter(Step.EndIdleStep);
    }

    private void Enter(Step next) => (step, elapsed) = (next, 0);
}
