using System.Globalization;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;

namespace Pipkin.Generator;

/// <summary>Makes each drawing and each sound of a project a typed member: a folder is a class, a file is a member of it.</summary>
[Generator]
public sealed class FileMembers : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor noSize =
        new("PIPKIN1", "Drawing without a size", "{0} has no viewBox that can be read", "Pictures", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var project = context.AnalyzerConfigOptionsProvider.Select(static (options, _) => (
            Root: options.GlobalOptions.TryGetValue("build_property.RootNamespace", out var name) ? name : "",
            Folder: options.GlobalOptions.TryGetValue("build_property.ProjectDir", out var folder) ? folder.Replace('\\', '/') : ""));
        var files = context.AdditionalTextsProvider
            .Where(static file => file.Path.EndsWith(".svg") || file.Path.EndsWith(".ogg"))
            .Select(static (file, cancel) => (Path: file.Path.Replace('\\', '/'), Size: file.Path.EndsWith(".svg") ? SizeIn(file.GetText(cancel)?.ToString() ?? "") : null));
        context.RegisterSourceOutput(files.Collect().Combine(project), static (output, found) =>
        {
            var (all, (root, folder)) = found;
            foreach (var group in all.Where(file => file.Path.StartsWith(folder)).GroupBy(file => file.Path.Substring(folder.Length, file.Path.LastIndexOf('/') - folder.Length)))
            {
                var names = group.Key.Split('/').Select(Pascal).ToArray();
                var space = string.Join(".", names.Take(names.Length - 1).Prepend(root));
                output.AddSource($"{space}.{names.Last()}.g.cs", $$"""
                    #nullable enable
                    namespace {{space}};

                    public static class {{names.Last()}}
                    {
                    {{string.Join("\n", group.OrderBy(file => file.Path, StringComparer.Ordinal).Select(file => Member(output, names.Last(), file.Path, file.Path.Substring(folder.Length), file.Size)))}}
                    }
                    """);
            }
        });
    }

    static string Member(SourceProductionContext output, string home, string path, string resource, string? size)
    {
        var name = Pascal(Path.GetFileNameWithoutExtension(path));
        var field = "_" + name;
        var open = $"static () => typeof({home}).Assembly.GetManifestResourceStream(\"{resource}\")!";
        if (path.EndsWith(".svg") && size is null) output.ReportDiagnostic(Diagnostic.Create(noSize, Location.None, path));
        var (type, arguments) = path.EndsWith(".svg") ? ("Drawing", $"new({size ?? "1, 1"}), ") : ("Sound", "");
        return $"    static global::Pipkin.Engine.{type}? {field}; public static global::Pipkin.Engine.{type} {name} => {field} ??= new(\"{resource}\", {arguments}{open});";
    }

    static string Pascal(string name)
    {
        var words = string.Concat(name.Split('-', '_', ' ', '.').Where(word => word.Length > 0).Select(word => char.ToUpperInvariant(word[0]) + word.Substring(1)));
        return char.IsDigit(words[0]) ? "_" + words : words;
    }

    static string? SizeIn(string svg)
    {
        var box = Regex.Match(svg, "viewBox=\"[-\\d.]+[ ,]+[-\\d.]+[ ,]+([\\d.]+)[ ,]+([\\d.]+)\"");
        return box.Success && IsSize(box.Groups[1].Value) && IsSize(box.Groups[2].Value) ? $"{box.Groups[1].Value}f, {box.Groups[2].Value}f" : null;
    }

    static bool IsSize(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0;
}
