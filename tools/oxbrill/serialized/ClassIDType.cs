/*
 * Both number and name matter: SampleFile stores the number, and SampleLayout finds a class's row
 * by the name.
 */
namespace Oxbrill;

/// <summary>The object classes that have a reader.</summary>
public enum ClassIDType
{
    UnknownType = -1, Object = 0, Scenenode = 1, Transform = 4, Material = 21, MeshRenderer = 23, Texture2D = 28, MeshFilter = 33,
    Mesh = 43, Shader = 48, TextAsset = 49, AnimationClip = 74, AudioClip = 83, Avatar = 90, AnimatorController = 91, Animator = 95,
    Animation = 111, MonoBehaviour = 114, MonoScript = 115, Font = 128, PlayerSettings = 129, SkinnedMeshRenderer = 137, AssetBundle = 142,
    ResourceManager = 147, MovieTexture = 152, Sprite = 213, AnimatorOverrideController = 221, RectTransform = 224, VideoClip = 329,
    /// <summary>
    /// Too large for the 16-bit class field below format 16, so SampleSet leaves it out of such
    /// files.
    /// </summary>
    SpriteAtlas = 687078895,
}
