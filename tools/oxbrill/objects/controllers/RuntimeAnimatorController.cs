/*
 * Gives controllers a common base and reads nothing beyond what NamedObject does.
 */
namespace Oxbrill;

public abstract class RuntimeAnimatorController(ObjectReader r) : NamedObject(r);
