namespace Corvane3.Engine.Packs;

/// <summary>One entry of a pack. Names need not be unique.</summary>
public sealed record PackAsset(string Name, AssetKind Kind);
