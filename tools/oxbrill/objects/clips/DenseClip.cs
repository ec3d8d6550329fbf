namespace Oxbrill;

/// <summary>Curves stored as evenly spaced samples.</summary>
public sealed record DenseClip(int m_FrameCount, uint m_CurveCount, float m_SampleRate, float m_BeginTime, float[] m_SampleArray);
