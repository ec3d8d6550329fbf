/*
 * Holds one script entry of a SerializedFile: a file index and an object id.
 */
namespace Oxbrill;

public sealed record LocalSerializedObjectIdentifier(int localSerializedFileIndex, long localIdentifierInFile);
