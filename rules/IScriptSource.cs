using System.Globalization;

namespace Corvane3.Rules;

/// <summary>Where a rules engine finds its Lua scripts. Duels on several threads may ask at once.</summary>
public interface IScriptSource
{
    /// <summary>In bytes. Lua takes the square of the length to compile a condition without end, and nothing can stop it.</summary>
    const int MaxLength = 1 << 16;

    /// <summary>
    /// The text of a script as UTF-8, or null when there is none of that name. Names look like "script/c4031928.lua"
    /// or "Puzzle/first.lua"; they come from scripts too, so a source must never leave its own folders.
    /// </summary>
    byte[]? Read(string name);

    /// <summary>Whether a script is known to end, so that nobody has to count its instructions. Others are stopped when they run too long.</summary>
    bool IsTrusted(string name) => false;

    /// <summary>Puts a mistake into words for the author of a script. Hosts may translate the text, which has places such as "{0}" for the values.</summary>
    string Describe(string mistake, params ReadOnlySpan<object?> values) => string.Format(CultureInfo.InvariantCulture, mistake, values);

    /// <summary>What to tell the author of a card whose script is missing, if more is known than that.</summary>
    string? WhyMissing(string name) => null;

    /// <summary>Another number than before means that scripts may have changed.</summary>
    int Version => 0;
}
