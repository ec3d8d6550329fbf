/*
 * Carries only a name, the key that ImportedHelpers.FindTexture compares.
 */
namespace Oxbrill;

public sealed record ImportedTexture(string Name);
