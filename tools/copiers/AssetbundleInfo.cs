namespace Corvane3.Tools.Copiers;

/// <summary>One logged bundle.</summary>
/// <param name="path">The bundle's file name.</param>
/// <param name="name">The container path of its first asset; in the third edition its internal file name.</param>
public sealed record AssetbundleInfo(string path, string name, IReadOnlyList<string> dependencies);
