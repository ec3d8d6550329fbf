/*
 * Holds the keys of one time; StreamedClip.ReadData fills in their inSlope later.
 */
namespace Oxbrill;

public sealed record StreamedFrame(float time, StreamedCurveKey[] keyList);
