/*
 * Finds imported items by a linear, case-sensitive search; the first match wins and a miss gives
 * null.
 */
namespace Oxbrill;

public static class ImportedHelpers
{
    public static ImportedMesh? FindMesh(string path, List<ImportedMesh> meshes) => meshes.Find(mesh => mesh.Path == path);

    public static ImportedMaterial? FindMaterial(string name, List<ImportedMaterial> materials) => materials.Find(material => material.Name == name);

    /// <summary>
    /// An empty name returns early, so it can't match a texture whose own name is empty.
    /// </summary>
    public static ImportedTexture? FindTexture(string? name, List<ImportedTexture> textures) =>
        string.IsNullOrEmpty(name) ? null : textures.Find(texture => texture.Name == name);
}
