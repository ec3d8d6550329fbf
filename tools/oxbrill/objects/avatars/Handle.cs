/*
 * Holds one handle of a Human, which reads handles only before 2018.2.
 */
namespace Oxbrill;

public sealed record Handle(@xform m_X, uint m_ParentHumanIndex, uint m_ID);
