/*
 * Maps a source channel to a target channel, each a signed byte.
 */
namespace Oxbrill;

public sealed record ShaderBindChannel(sbyte source, sbyte target);
