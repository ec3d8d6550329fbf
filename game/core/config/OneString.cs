namespace Corvane3;

/// <summary>One line of the configuration file: the key and its value.</summary>
internal sealed class OneString(string original, string translated)
{
    public string original { get; } = original;

    public string translated { get; set; } = translated;
}
