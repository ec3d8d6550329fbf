namespace Corvane3.Engine.Events;

/// <summary>A clipboard that only this program sees.</summary>
public sealed class MemoryClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
