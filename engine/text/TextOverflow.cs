namespace Corvane3.Engine.Text;

/// <summary>What happens to text that its box cannot hold.</summary>
public enum TextOverflow
{
    /// <summary>It runs on outside. What wraps and exceeds its number of lines ends with three dots.</summary>
    Overflow,

    /// <summary>The last visible line ends with three dots.</summary>
    Ellipsis,

    /// <summary>Lines that do not fit are left out.</summary>
    Cut,
}
