/*
 * Refers to its parent and its axes by number, not by object.
 */
namespace Oxbrill;

public sealed record Node(int m_ParentId, int m_AxesId);
