/*
 * Wraps an ObjectReader and serves as the base of the typed asset classes. Read picks a class from
 * the reader's type; constructors then run base first, each going on from where its base stopped.
 * The object keeps its reader, whose position is shared state: GetRawData rewinds it, and Dump and
 * ToType pass the same reader to TypeTreeHelper.
 */
namespace Oxbrill;

/// <summary>Any object of a serialized file. Each class's constructor reads its fields in their stored order.</summary>
public class Object
{
    public readonly ObjectReader reader;

    public Object(ObjectReader reader)
    {
        this.reader = reader;
        // Rewinds before the first field, so the result doesn't depend on where an earlier use
        // left the reader.
        reader.Reset();
        // NoTarget data has 4 more bytes in front; without this skip, derived classes would read
        // their fields 4 bytes early.
        reader.SkipIf(platform == BuildTarget.NoTarget, 4);
    }

    public SerializedFile assetsFile => reader.assetsFile;
    public long m_PathID => reader.m_PathID;
    public int[] version => reader.version;
    public BuildType? buildType => reader.buildType;
    public BuildTarget platform => reader.platform;
    public ClassIDType type => reader.type;
    public SerializedType? serializedType => reader.serializedType;
    public uint byteSize => reader.byteSize;

    /// <summary>
    /// A type with no arm gives a plain Object: its fields stay unparsed, but its raw bytes and any
    /// type tree can still be used.
    /// </summary>
    public static Object Read(ObjectReader r) => r.type switch
    {
        ClassIDType.Scenenode => new Scenenode(r),
        ClassIDType.Transform => new Transform(r),
        ClassIDType.Material => new Material(r),
        ClassIDType.MeshRenderer => new MeshRenderer(r),
        ClassIDType.Texture2D => new Texture2D(r),
        ClassIDType.MeshFilter => new MeshFilter(r),
        ClassIDType.Mesh => new Mesh(r),
        ClassIDType.Shader => new Shader(r),
        ClassIDType.TextAsset => new TextAsset(r),
        ClassIDType.AnimationClip => new AnimationClip(r),
        ClassIDType.AudioClip => new AudioClip(r),
        ClassIDType.Avatar => new Avatar(r),
        ClassIDType.AnimatorController => new AnimatorController(r),
        ClassIDType.Animator => new Animator(r),
        ClassIDType.Animation => new Animation(r),
        ClassIDType.MonoBehaviour => new OxbrillMonoBehaviour(r),
        ClassIDType.MonoScript => new MonoScript(r),
        ClassIDType.Font => new Font(r),
        ClassIDType.PlayerSettings => new PlayerSettings(r),
        ClassIDType.SkinnedMeshRenderer => new SkinnedMeshRenderer(r),
        ClassIDType.AssetBundle => new AssetBundle(r),
        ClassIDType.ResourceManager => new ResourceManager(r),
        ClassIDType.MovieTexture => new MovieTexture(r),
        ClassIDType.Sprite => new Sprite(r),
        ClassIDType.AnimatorOverrideController => new AnimatorOverrideController(r),
        ClassIDType.RectTransform => new RectTransform(r),
        ClassIDType.VideoClip => new VideoClip(r),
        ClassIDType.SpriteAtlas => new SpriteAtlas(r),
        _ => new Object(r),
    };

    public byte[] GetRawData()
    {
        // The constructors have moved the reader on, so it must go back before byteSize bytes are
        // taken; the result includes what they parsed or skipped.
        reader.Reset();
        return reader.ReadBytes(byteSize);
    }

    /// <summary>Null if the file has no type tree for this object.</summary>
    public string? Dump() => Dump(serializedType?.m_Type);

    /// <summary>
    /// Lets a caller supply a tree for an object whose file has none; a null tree gives null.
    /// </summary>
    public string? Dump(TypeTree? tree) => tree == null ? null : TypeTreeHelper.ReadTypeString(tree, reader);

    public OrderedDictionary<string, object>? ToType() => ToType(serializedType?.m_Type);

    /// <summary>
    /// Follows the same null rule as Dump, but returns the values in a dictionary that keeps
    /// insertion order.
    /// </summary>
    public OrderedDictionary<string, object>? ToType(TypeTree? tree) => tree == null ? null : TypeTreeHelper.ReadType(tree, reader);
}
