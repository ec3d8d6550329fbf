using Corvane3;
using Corvane3.Engine.Window;
using Corvane3.Tools.Lab;

Language.UseOneNumberFormat();

var commands = typeof(ILabCommand).Assembly.GetTypes()
    .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ILabCommand)))
    .Select(type => (ILabCommand)Activator.CreateInstance(type)!)
    .OrderBy(command => command.Name, StringComparer.Ordinal)
    .ToList();

var name = args is ["--help" or "-h", ..] ? null : args.FirstOrDefault();
var command = commands.Find(command => command.Name == name);
if (command == null)
{
    if (name is not null) Console.Error.WriteLine($"There is no command \"{name}\".");
    foreach (var known in commands) Console.WriteLine($"lab {known.Name,-10} {known.Help}");
    return name is null ? 0 : 2;
}

try
{
    var arguments = new LabArguments(args[1..], command.Help);
    if (arguments.Has("help"))
    {
        Console.WriteLine($"lab {command.Name} {command.Help}");
        return 0;
    }
    arguments.Check();
    TemporaryFolder.Use();
    return command.Run(arguments);
}
catch (LabUsageException problem)
{
    Console.Error.WriteLine($"lab {command.Name}: {problem.Message}\nlab {command.Name} {command.Help}");
    return 2;
}
catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"lab {command.Name}: {problem.Message}");
    return 1;
}
catch (Exception problem) when (problem.GetBaseException() is WindowException)
{
    Console.Error.WriteLine($"lab {command.Name}: {problem.GetBaseException().Message}");
    return 1;
}
