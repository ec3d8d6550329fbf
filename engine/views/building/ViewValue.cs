using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>A value that a file gave to a field and that may have to be given again.</summary>
public sealed class ViewValue : IOwned
{
    /// <summary>A node, its place, or a component.</summary>
    public SceneObject? Target { get; set; }

    public BoundField? Field { get; set; }

    public object? Value { get; set; }

    public object? MobileValue { get; set; }

    /// <summary>The two layouts differ.</summary>
    public bool IsDouble { get; set; }

    /// <summary>What was written last. Where code has written something else since, it stays.</summary>
    public object? Written { get; set; }

    internal void Write(bool mobile, ViewTexts texts)
    {
        if (!Target.Alive() || Field is null) return;
        var value = mobile && IsDouble ? MobileValue : Value;
        Written = Field.IsText && value is string text ? texts.Translate(text) : value;
        Field.Set(Target, Written);
    }

    internal bool IsAsWritten => Target.Alive() && Field is not null && Equals(Field.Get(Target), Written);
}
