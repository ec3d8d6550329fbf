namespace Corvane3.Pages;

internal enum TextSide { Left, Center, Right }
