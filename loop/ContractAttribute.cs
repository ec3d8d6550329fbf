namespace Corvane3;

/// <summary>
/// The name is given from outside: stored files, asset packs, servers or other people's code rely on it. It stays as it is, even if
/// nothing here uses it. On a type, this holds for all members in the same file.
/// </summary>
/// <remarks>What has neither a caller nor this mark is dead code, and the tests say so.</remarks>
[AttributeUsage(AttributeTargets.All, Inherited = false)]
public sealed class ContractAttribute : Attribute;
