using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Pipkin.Generator;

/// <summary>A script that nobody waits for would fail unheard. Motions may be left to themselves.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LostTasks : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor lost = new("PIPKIN3", "Task without a listener", "Await this task, or put it `Alongside`", "Scripts", DiagnosticSeverity.Warning, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [lost];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(static node =>
        {
            var expression = node.Node switch
            {
                ExpressionStatementSyntax statement => statement.Expression,
                ArrowExpressionClauseSyntax { Parent: MethodDeclarationSyntax { ReturnType: PredefinedTypeSyntax } } arrow => arrow.Expression,
                ArrowExpressionClauseSyntax { Parent: LocalFunctionStatementSyntax { ReturnType: PredefinedTypeSyntax } } arrow => arrow.Expression,
                LambdaExpressionSyntax { ExpressionBody: { } body } lambda when node.SemanticModel.GetSymbolInfo(lambda).Symbol is IMethodSymbol { ReturnsVoid: true } => body,
                _ => null,
            };
            if (expression is InvocationExpressionSyntax or ConditionalAccessExpressionSyntax && node.SemanticModel.GetTypeInfo(expression).Type is { Name: "Task" or "ValueTask" })
                node.ReportDiagnostic(Diagnostic.Create(lost, expression.GetLocation()));
        }, SyntaxKind.ExpressionStatement, SyntaxKind.ArrowExpressionClause, SyntaxKind.SimpleLambdaExpression, SyntaxKind.ParenthesizedLambdaExpression);
    }
}
