using Corvane3;
using Corvane3.Tools.Content;

// Called by the build: content SOURCE TARGET
Language.UseOneNumberFormat();
var builder = new ContentBuilder(Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
var problems = builder.Build();
foreach (var problem in problems) Console.Error.WriteLine(problem with { File = Path.Combine("content", problem.File) });
return problems.Count == 0 ? 0 : 1;
