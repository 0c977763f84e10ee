using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;

namespace Pipkin.Generator;

/// <summary>The game that a page of the documentation shows, so that it is compiled like all others: each file, and its line in the catalogue.</summary>
[Generator]
public sealed class PageGame : IIncrementalGenerator
{
    const string Usings = "using Pipkin.Art; using Pipkin.Games; using Pipkin.Kit; using Pipkin.Sounds; using static Pipkin.Engine.Script;\n";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var pages = context.AdditionalTextsProvider.Where(static file => file.Path.EndsWith(".md")).Select(static (file, cancel) => $"{file.GetText(cancel)}");
        context.RegisterSourceOutput(pages, static (output, page) =>
        {
            var blocks = Regex.Matches(page, "```csharp\n(.*?)```", RegexOptions.Singleline).Cast<Match>().Select(static match => match.Groups[1].Value.Trim()).ToArray();
            for (var i = 0; i < blocks.Length; i++)
                output.AddSource($"PageGame{i}.g.cs", $"#nullable enable\n{Usings}{(blocks[i].StartsWith("new(") ? Line(blocks[i]) : blocks[i])}");
        });
    }

    static string Line(string recipe) => $"namespace Pipkin.Games;\nstatic class PageGame {{ public static Recipe Recipe {{ get; }} = {recipe.TrimEnd(',')}; }}";
}
