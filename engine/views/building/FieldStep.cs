using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>Sets one field of something that is being built.</summary>
internal sealed record FieldStep(BuildIndex Owner, BoundField Field, BuiltValue Value)
{
    /// <summary>The value for the mobile layout, where there is another one.</summary>
    public BuiltValue? Mobile { get; init; }

    /// <summary>The view has to remember it.</summary>
    public bool IsKept => Mobile is not null || (Field.IsText && Value.Constant is string { Length: > 0 });

    public void Run(SceneObject[] made)
    {
        var owner = Owner.In(made);
        var value = Value.In(made);
        if (value is BoundCall call) ((ISignal)Field.Get(owner)!).Bind(call);
        else Field.Set(owner, value);
    }

    public ViewValue Keep(SceneObject[] made) => new()
    {
        Target = Owner.In(made), Field = Field, Value = Value.In(made), MobileValue = Mobile?.In(made), IsDouble = Mobile is not null,
    };
}
