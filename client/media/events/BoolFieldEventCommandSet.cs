using Corvane3.Engine.Views;

namespace Birchen.InGameField;

/// <summary>An event and the value with which an animation raises it.</summary>
public sealed class BoolFieldEventCommandSet : IRecord
{
    public BoolFieldEvent? boolFieldEvent { get; set; }

    public bool boolValue { get; set; }
}
