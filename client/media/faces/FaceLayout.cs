using Corvane3.Engine.Text;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>Where a style has the parts that both styles share. The two factors fit the sizes of the type to our fonts.</summary>
public sealed record FaceLayout
{
    public required SKRect Name { get; init; }
    public required SKRect Attribute { get; init; }
    public required SKRect Ruby { get; init; }
    public required SKRect TypeLine { get; init; }
    public required SKRect Text { get; init; }
    public required SKRect PendulumText { get; init; }
    public required SKRect LeftScale { get; init; }
    public required SKRect RightScale { get; init; }
    public required SKRect Code { get; init; }
    public required SKRect Author { get; init; }
    public TextAnchor TypeAnchor { get; init; }
    public TextAnchor CodeAnchor { get; init; } = TextAnchor.MiddleLeft;
    public float MaxTextSize { get; init; } = 23;
    public float MaxPendulumTextSize { get; init; } = 19;
    public float NameSize { get; init; } = 0.74f;
    public float TypeSize { get; init; } = 1;
}
