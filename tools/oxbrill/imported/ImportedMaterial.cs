/*
 * Carries only a name, the key that ImportedHelpers.FindMaterial compares.
 */
namespace Oxbrill;

public sealed record ImportedMaterial(string Name);
