namespace Corvane3.Tools.Lab;

/// <summary>One developer command. A new class is found by itself.</summary>
public interface ILabCommand
{
    /// <summary>The word that calls it.</summary>
    string Name { get; }

    /// <summary>Arguments and purpose in one line. Only options that it names are taken, and "[--show]" is one without a value.</summary>
    string Help { get; }

    /// <summary>The result is the exit code of the process.</summary>
    int Run(LabArguments arguments);
}
