namespace Corvane3.Engine.Space;

/// <summary>What one tree holds in space: whoever draws or picks need not search for it.</summary>
public sealed class SpaceIndex
{
    private readonly List<Camera> cameras = [];

    /// <summary>The cameras that are on, the covering ones last.</summary>
    public IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>The hindmost camera that is on: the one that shows the scene.</summary>
    public Camera? MainCamera => cameras.Count > 0 ? cameras[0] : null;

    internal List<Light> Lights { get; } = [];

    internal List<SpaceRenderer> Renderers { get; } = [];

    internal List<HitBox> Boxes { get; } = [];

    internal void Add(Camera camera)
    {
        cameras.Add(camera);
        Sort();
    }

    internal void Remove(Camera camera) => cameras.Remove(camera);

    /// <summary>Sorts the cameras. Among equals the one that was switched on last covers the others.</summary>
    internal void Sort()
    {
        var sorted = cameras.OrderBy(camera => camera.Order).ToList();
        cameras.Clear();
        cameras.AddRange(sorted);
    }
}
