using System.Collections.Immutable;
using System.Globalization;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Pipkin.Generator;

/// <summary>No line is longer than `.editorconfig` says.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LineWidth : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor tooLong = new("PIPKIN2", "Line too long", "{0} columns, and {1} are enough", "Style", DiagnosticSeverity.Warning, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [tooLong];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxTreeAction(static file =>
        {
            var options = file.Options.AnalyzerConfigOptionsProvider.GetOptions(file.Tree);
            if (!options.TryGetValue("max_line_length", out var width)) return;
            var most = int.Parse(width, CultureInfo.InvariantCulture);
            foreach (var line in file.Tree.GetText(file.CancellationToken).Lines)
                if (line.Span.Length > most) file.ReportDiagnostic(Diagnostic.Create(tooLong, Location.Create(file.Tree, line.Span), line.Span.Length, most));
        });
    }
}
