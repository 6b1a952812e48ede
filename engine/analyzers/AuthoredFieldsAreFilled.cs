using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// Silences warnings about fields that no code fills in, where they are marked [Authored] (content files do it) or [Service] (the engine does).
/// A template that forgets one does not load.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class AuthoredFieldsAreFilled : DiagnosticSuppressor
{
    private const string Reason = "Content files or the engine fill it in.";

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } =
        ImmutableArray.Create(
            new SuppressionDescriptor("AUTHORED1", "CS8618", Reason),
            new SuppressionDescriptor("AUTHORED2", "CS0649", Reason),
            new SuppressionDescriptor("AUTHORED3", "CS0169", Reason),
            new SuppressionDescriptor("AUTHORED4", "IDE0044", Reason)
        );

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
            if (IsAboutAuthoredField(diagnostic, context))
                context.ReportSuppression(Suppression.Create(SupportedSuppressions.First(one => one.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
    }

    private static bool IsAboutAuthoredField(Diagnostic diagnostic, SuppressionAnalysisContext context)
    {
        // A missing value is reported at the constructor where there is one, and names the field beside it.
        foreach (var location in diagnostic.AdditionalLocations.Prepend(diagnostic.Location))
        {
            if (location.SourceTree is not { } tree)
                continue;
            var node = tree.GetRoot(context.CancellationToken).FindNode(location.SourceSpan);
            if (context.GetSemanticModel(tree).GetDeclaredSymbol(node, context.CancellationToken) is { } symbol && IsAuthored(symbol))
                return true;
        }
        return false;
    }

    private static bool IsAuthored(ISymbol symbol) =>
        symbol.GetAttributes().Any(IsMark)
        || symbol is IPropertySymbol
            && symbol.ContainingType.GetMembers().OfType<IFieldSymbol>()
                .Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, symbol) && field.GetAttributes().Any(IsMark));

    private static bool IsMark(AttributeData attribute) => attribute.AttributeClass?.Name is "AuthoredAttribute" or "ServiceAttribute";
}
