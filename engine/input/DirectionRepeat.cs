namespace Corvane3.Engine.Input;

/// <summary>One axis of held directions: a step at once, further ones after a pause and then at a steady pace.</summary>
public sealed class DirectionRepeat
{
    private const float Pause = 0.4f, Pace = 0.1f;
    private float held;
    private int side;

    /// <summary>Makes the further steps come faster.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The first step is long past; any further one comes from holding on.</summary>
    public bool IsRepeating => held > Pause;

    /// <summary>Takes the axis (-1, 0 or 1) and the real seconds of every frame, and returns the step to take, or 0.</summary>
    public int Step(float axis, float seconds)
    {
        var now = MathF.Sign(axis);
        var begins = now != side;
        if (begins) (side, held) = (now, 0);
        if (now == 0) return 0;
        held += seconds;
        if (begins) return now;
        var rate = Pace / Speed;
        if (held - Pause <= rate) return 0;
        held -= rate;
        return now;
    }
}
