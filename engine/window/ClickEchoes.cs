using SDL;

namespace Corvane3.Engine.Window;

/// <summary>
/// Under some window managers, X tells of a click twice if the button is let go at once, as programs do that click for somebody. The second press comes sooner
/// than a hand could make it.
/// </summary>
internal struct ClickEchoes
{
    private const ulong Echo = 5_000_000, FastestHand = 50_000_000;

    private byte button;
    private ulong releasedAt, lookedAt, lateAt;

    /// <summary>Called before events are read, with the time in nanoseconds. They bear that time, so after a long frame two clicks look like one.</summary>
    public void Look(ulong now)
    {
        if (now - lookedAt > FastestHand) lateAt = now;
        lookedAt = now;
    }

    public bool Contain(in SDL_MouseButtonEvent told)
    {
        if (!told.down) (button, releasedAt) = (told.button, told.timestamp);
        return told.down && told.button == button && told.timestamp - releasedAt < Echo && told.timestamp > lateAt + Echo;
    }
}
