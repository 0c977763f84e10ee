using System.Globalization;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;

namespace Pipkin.Generator;

/// <summary>Makes a class of each folder with drawings or sounds, and a member of each file, so that a missing one fails the build.</summary>
[Generator]
public sealed class FileMembers : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor noSize =
        new("PIPKIN1", "Drawing without a size", "{0} has no viewBox that can be read", "Pictures", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var project = context.AnalyzerConfigOptionsProvider.Select(static (options, _) =>
            (Home: Property(options.GlobalOptions, "ProjectDir").Replace('\\', '/'), Namespace: Property(options.GlobalOptions, "RootNamespace")));
        var files = context.AdditionalTextsProvider
            .Where(static file => IsDrawing(file.Path) || file.Path.EndsWith(".ogg"))
            .Select(static (file, cancel) => (Path: file.Path.Replace('\\', '/'), Size: IsDrawing(file.Path) ? SizeIn($"{file.GetText(cancel)}") : null));
        context.RegisterSourceOutput(files.Collect().Combine(project), static (output, found) =>
        {
            var (all, (home, root)) = found;
            foreach (var file in all.Where(file => IsDrawing(file.Path) && file.Size is null))
                output.ReportDiagnostic(Diagnostic.Create(noSize, Location.Create(file.Path, default, default), file.Path));
            foreach (var folder in all.Select(file => (Path: file.Path.Substring(home.Length), file.Size)).GroupBy(file => Path.GetDirectoryName(file.Path)))
            {
                var names = folder.Key.Split('/', '\\').Select(Identifier).Prepend(root).ToArray();
                var (space, type) = (string.Join(".", names.Take(names.Length - 1)), names.Last());
                output.AddSource($"{space}.{type}.g.cs", $$"""
                    #nullable enable
                    namespace {{space}};

                    public static partial class {{type}}
                    {
                    {{string.Join("\n", folder.OrderBy(file => file.Path, StringComparer.Ordinal).Select(file => Member(type, file.Path, file.Size)))}}
                    {{(folder.All(file => file.Size is null) ? All(folder.Select(file => file.Path)) : "")}}
                    }
                    """);
            }
        });
    }

    // Made when first asked for, and the same for all threads.
    static string Member(string home, string path, string? size)
    {
        var (type, and) = IsDrawing(path) ? ("global::Pipkin.Engine.Drawing", $"new({size}), ") : ("global::Pipkin.Engine.Sound", "");
        var name = Path.ChangeExtension(path.Substring(path.IndexOf('/') + 1), null);
        var open = $"static () => typeof({home}).Assembly.GetManifestResourceStream(\"{path}\")!";
        return $"    public static {type} {Identifier(Path.GetFileName(name))} => field ?? " +
            $"global::System.Threading.Interlocked.CompareExchange(ref field, new(\"{name}\", {and}{open}), null) ?? field;";
    }

    // Sounds can also be looked up by their names.
    static string All(IEnumerable<string> paths) =>
        $"    public static global::Pipkin.Engine.Sound[] All => [{string.Join(", ", Names(paths))}];";

    static IEnumerable<string> Names(IEnumerable<string> paths) =>
        paths.Select(path => Identifier(Path.GetFileNameWithoutExtension(path))).OrderBy(name => name, StringComparer.Ordinal);

    static string Identifier(string name)
    {
        var words = Regex.Split(name, "[^\\p{L}\\p{N}]+").Where(word => word != "").Select(word => char.ToUpperInvariant(word[0]) + word.Substring(1));
        return Regex.Replace(string.Concat(words), "^(?=\\d)", "_");
    }

    static string? SizeIn(string svg)
    {
        var box = Regex.Match(svg, "<svg[^>]*\\sviewBox=\"([^\"]*)\"").Groups[1].Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        return box.Length == 4 && IsLength(box[2]) && IsLength(box[3]) ? $"{box[2]}f, {box[3]}f" : null;
    }

    static bool IsLength(string text) => float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var length) && length > 0;
    static bool IsDrawing(string path) => path.EndsWith(".svg");
    static string Property(Microsoft.CodeAnalysis.Diagnostics.AnalyzerConfigOptions options, string name) =>
        options.TryGetValue($"build_property.{name}", out var value) ? value : "";
}
