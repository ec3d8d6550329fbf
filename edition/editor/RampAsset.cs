using Corvane3.Engine.Motion;
using Corvane3.Engine.Views;

namespace Corvane3.Tools.Editor;

/// <summary>Stored data: a gradient that an editor tool bakes into a picture.</summary>
public sealed class RampAsset : IRecord
{
    public Gradient gradient { get; set; } = new();
    public int size { get; set; } = 16;
    public bool up { get; set; }
    public bool overwriteExisting { get; set; } = true;
}
