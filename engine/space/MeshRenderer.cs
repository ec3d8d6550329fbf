using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>Shows a mesh where its node stands. Things that share mesh and materials are drawn together, whatever their tints and pictures are.</summary>
public class MeshRenderer : SpaceRenderer
{
    private static readonly Material Usual = new("Surface", "usual");
    private readonly HashSet<Material> own = [];
    private Mesh? mesh;
    private Rgba tint = Rgba.White;
    private bool castsShadow = true;

    public Mesh? Mesh { get => mesh; set => Change(ref mesh, value); }

    /// <summary>One for each part of the mesh; the last one serves all that are left.</summary>
    public List<Material> Materials { get; set; } = [];

    /// <summary>The first material. Setting it takes the place of all.</summary>
    [NotCopied]
    public Material? Material
    {
        get => Materials.Count > 0 ? Materials[0] : null;
        set
        {
            Materials = value is null ? [] : [value];
            SetDirty();
        }
    }

    /// <summary>Pictures of single parts, in place of those of their materials.</summary>
    public List<Texture?> Pictures { get; set; } = [];

    /// <summary>The picture of the first part.</summary>
    [NotCopied]
    public Texture? Picture { get => PictureOf(0); set => SetPicture(0, value); }

    public Rgba Tint { get => tint; set => Change(ref tint, value); }

    public bool CastsShadow { get => castsShadow; set => Change(ref castsShadow, value); }

    /// <summary>Values that hold for this renderer alone, in place of those of its materials. It keeps its own copy of what is assigned.</summary>
    public MaterialValues Overrides
    {
        get;
        set
        {
            var copy = new MaterialValues();
            copy.CopyFrom(value);
            Change(ref field, copy);
        }
    } = new();

    /// <summary>The mesh as it is seen at the moment.</summary>
    protected virtual Mesh? SeenMesh => mesh;

    /// <summary>What it covers in the world.</summary>
    public Bounds Box => SeenMesh?.Bounds.In(Transform.World) ?? default;

    protected internal override int Look
    {
        get
        {
            var look = HashCode.Combine(base.Look, SeenMesh?.Id, SeenMesh?.Version, Overrides.Version);
            foreach (var material in Materials) look = HashCode.Combine(look, material, material.Version);
            foreach (var picture in Pictures) look = HashCode.Combine(look, picture, picture?.Version);
            return look;
        }
    }

    public void SetPicture(int part, Texture? picture)
    {
        while (Pictures.Count <= part) Pictures.Add(null);
        if (Pictures[part] == picture) return;
        Pictures[part] = picture;
        SetDirty();
    }

    public Material MaterialOf(int part) => Materials.Count == 0 ? Usual : Materials[Math.Min(part, Materials.Count - 1)];

    /// <summary>Returns a copy of the part's material for this renderer alone, made at the first call.</summary>
    public Material OwnMaterial(int part = 0)
    {
        while (Materials.Count <= part) Materials.Add(MaterialOf(Materials.Count));
        if (own.Contains(Materials[part])) return Materials[part];
        own.Add(Materials[part] = Materials[part].Clone());
        SetDirty();
        return Materials[part];
    }

    protected internal override void Collect(SpacePicture picture)
    {
        if (SeenMesh is null || !picture.Sees(Box)) return;
        foreach (var item in Items()) picture.Add(this, item);
    }

    /// <summary>All parts, whether a camera sees them or not.</summary>
    internal IEnumerable<SpaceItem> Items()
    {
        if (SeenMesh is not { } seen) yield break;
        for (var part = 0; part < seen.Parts.Length; part++)
            if (seen.Parts[part].Length > 0) yield return ItemOf(seen, part);
    }

    private SpaceItem ItemOf(Mesh seen, int part)
    {
        var material = MaterialOf(part);
        var slot = Overrides.Textures.TryGetValue(Material.Picture, out var own) || material.Textures.TryGetValue(Material.Picture, out own)
            ? own : new TextureSlot(Texture.White);
        var color = new Vector4(tint.R, tint.G, tint.B, tint.A);
        if (Overrides.Values.TryGetValue(Material.Tint, out var other) || material.Values.TryGetValue(Material.Tint, out other)) color *= other;
        var place = new Vector4(slot.Scale, slot.Offset.X, slot.Offset.Y);
        return new(seen, part, material, PictureOf(part) ?? slot.Texture, Transform.World, color, place, Overrides.IsDefault ? null : Overrides, castsShadow);
    }

    private Texture? PictureOf(int part) => part < Pictures.Count ? Pictures[part] : null;
}
