namespace Corvane3.Edition;

/// <summary>The first word of a row in the tables, without its hyphen.</summary>
public enum ClassKind
{
    Component,
    UiComponent,
    Asset,

    /// <summary>Stored as the value of a field.</summary>
    InlineClass,
    InlineStruct,

    /// <summary>A class whose objects are never stored, like the kinds after this one.</summary>
    Class,
    Struct,
    Enum,
    Flags,
    Interface,
    Callback,
    Exception,
    Attribute,
    Stream,
    Track,
    Clip,
    Behavior,
    Director,
    RenderFeature,
    RenderPass,

    /// <summary>What a C# type of the same name leaves out, because nothing here needs it.</summary>
    Rest,
}
