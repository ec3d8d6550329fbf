namespace Corvane3.Rules;

/// <summary>A script ready to run, or what is wrong with it. Neither: there is no such script.</summary>
internal readonly record struct CompiledScript(byte[]? Chunk, string? Problem, bool IsTrusted = false);
