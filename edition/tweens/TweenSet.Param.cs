using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

public sealed partial class TweenSet
{
    /// <summary>How things are at one end.</summary>
    public sealed class Param : IOwned
    {
        public Vector3 position { get; set; }
        public Vector3 scale { get; set; } = Vector3.One;
        public Quaternion rotation { get; set; } = Quaternion.Identity;
        public Rgba color { get; set; } = Rgba.White;
        public Node? gameObject { get; set; }
    }
}
