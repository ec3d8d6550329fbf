namespace Corvane3.Engine.Packs;

/// <summary>What an asset is, whatever it is stored as.</summary>
public enum AssetKind { Other, Template, Material, Shader, Picture, Sound, Text }
