/*
 * Holds the errors that StepCheck and BindingCheck report, each with its own id but with one
 * title, category and severity.
 */
using Microsoft.CodeAnalysis;

namespace Generators;

static class Faults
{
    public static readonly DiagnosticDescriptor Unregistered = Make(
        "SCRIPT1", "{0} needs a [UniversalAction] or [UniversalCondition]: scripts may only use steps of the catalogue");
    public static readonly DiagnosticDescriptor Hidden = Make(
        "SCRIPT2", "{0} must be visible outside of its class: the tables of the scripts read it");
    public static readonly DiagnosticDescriptor NoSlot = Make("SCRIPT3", "{0} has no slot \"{1}\"");
    /// <summary>
    /// The arguments are step, slot, held type and wanted type, in this order, though the sentence
    /// begins with the slot.
    /// </summary>
    public static readonly DiagnosticDescriptor OtherKind = Make("SCRIPT4", "the slot \"{1}\" of {0} holds a {2}, not a {3}");

    static DiagnosticDescriptor Make(string id, string message)
        => new(id, "A script step doesn't fit", message, "Scripts", DiagnosticSeverity.Error, true);
}
