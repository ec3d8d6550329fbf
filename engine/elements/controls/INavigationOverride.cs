namespace Corvane3.Engine.Elements;

/// <summary>A component beside a control that decides itself where keys and pad lead from there.</summary>
public interface INavigationOverride;
