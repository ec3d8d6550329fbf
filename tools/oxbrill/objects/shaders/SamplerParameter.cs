/*
 * Pairs a sampler number with the point it is bound to.
 */
namespace Oxbrill;

public sealed record SamplerParameter(uint sampler, int bindPoint);
