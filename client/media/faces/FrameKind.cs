namespace Corvane3.Media;

/// <summary>The kinds of card frames; a pendulum monster has that of its kind with a foot of its own.</summary>
public enum FrameKind
{
    Normal,
    Effect,
    Ritual,
    Fusion,
    Synchro,
    Xyz,
    Link,
    Token,
    Spell,
    Trap,
}
