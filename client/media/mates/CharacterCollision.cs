using Corvane3.Engine.Scene;

namespace Corvane3;

/// <summary>Marks the figure among the things in a companion's folder.</summary>
public sealed class CharacterCollision : Component;
