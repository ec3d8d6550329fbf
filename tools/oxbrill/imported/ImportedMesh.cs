/*
 * Carries only a path, the key that ImportedHelpers.FindMesh compares.
 */
namespace Oxbrill;

public sealed record ImportedMesh(string Path);
