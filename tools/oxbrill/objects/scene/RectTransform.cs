/*
 * Reads just what Transform reads, and fills m_Transform when linked.
 */
namespace Oxbrill;

public sealed class RectTransform(ObjectReader r) : Transform(r);
