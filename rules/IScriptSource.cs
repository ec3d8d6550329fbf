namespace Corvane3.Rules;

/// <summary>Where a rules engine finds its Lua scripts. Duels on several threads may ask at once.</summary>
public interface IScriptSource
{
    /// <summary>
    /// The text of a script as UTF-8, or null when there is none of that name. Names look like "script/c4031928.lua"
    /// or "Puzzle/first.lua"; they come from scripts too, so a source must never leave its own folders.
    /// </summary>
    byte[]? Read(string name);

    /// <summary>Whether a script is known to end, so that nobody has to count its instructions. Others are stopped when they run too long.</summary>
    bool IsTrusted(string name) => false;

    /// <summary>Another number than before means that scripts may have changed.</summary>
    int Version => 0;
}
