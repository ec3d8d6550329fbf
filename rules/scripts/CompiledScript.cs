namespace Corvane3.Rules;

/// <summary>A script ready to run, or what is wrong with it. Neither: there is no such script.</summary>
/// <param name="Cost">How many instructions the duels that use it are charged: to read and compile a stranger's script can take very long.</param>
internal readonly record struct CompiledScript(byte[]? Chunk, string? Problem, bool IsTrusted = false, long Cost = 0);
