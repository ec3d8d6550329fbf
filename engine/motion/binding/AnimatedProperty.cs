using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Motion;

/// <summary>A property of something in the scene that clips write. It knows what was there before them.</summary>
internal abstract class AnimatedProperty(SceneObject owner)
{
    private int written;
    private Vector4 kept;
    private Vector4 seen;

    public SceneObject Owner { get; } = owner;

    /// <summary>What the property was when nothing had moved it yet.</summary>
    public Vector4 Rest { get; private set; }

    /// <summary>What is to be written, as far as <see cref="Mask"/> says.</summary>
    public Vector4 Value { get; private set; }

    public int Mask { get; private set; }

    public void Begin() => Rest = Value = kept = seen = Read();

    public void Set(int mask, Vector4 value)
    {
        Value = ChannelMask.Choose(mask, value, Mask == 0 ? Rest : Value);
        Mask |= mask;
    }

    /// <summary>Writes what was set. What was set before and no longer is goes back to rest.</summary>
    public void Write()
    {
        var mask = Mask | written;
        if (mask != 0 && Owner.Alive()) Put(Mask == All ? Value : ChannelMask.Choose(Mask, Value, ChannelMask.Choose(mask, Rest, Others())));
        (written, Mask) = (Mask, 0);
    }

    /// <summary>Puts back what clips have changed.</summary>
    public void Restore()
    {
        if (written != 0 && Owner.Alive()) Put(ChannelMask.Choose(written, Rest, Others()));
        written = Mask = 0;
    }

    /// <summary>All numbers that the value has.</summary>
    protected abstract int All { get; }

    protected abstract Vector4 Read();

    protected abstract void Write(Vector4 value);

    /// <summary>What stands there for the numbers that nobody moves. Angles may read otherwise than they were written.</summary>
    private Vector4 Others() => Read() is var there && there == seen ? kept : there;

    private void Put(Vector4 value)
    {
        Write(value);
        kept = value;
        if (Mask != All) seen = Read();
    }
}
