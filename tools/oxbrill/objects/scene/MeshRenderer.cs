/*
 * Adds no fields to Renderer, but gives Scenenode a type to match.
 */
namespace Oxbrill;

public sealed class MeshRenderer(ObjectReader r) : Renderer(r);
