using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>Stands where a foreign pack names a class that there is not. It does nothing and keeps what the pack said.</summary>
public sealed class UnknownPart : Component
{
    public PartRecord? Record { get; set; }
}
