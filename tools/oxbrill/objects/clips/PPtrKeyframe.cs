/*
 * Pairs a time with an object reference; PPtrCurve reads the time first.
 */
namespace Oxbrill;

public sealed record PPtrKeyframe(float time, PPtr<Object> value);
