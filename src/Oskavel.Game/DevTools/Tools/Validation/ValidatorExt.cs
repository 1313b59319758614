/*
 * Shortens the making of results: AddResult appends one to a list, while AsErrors wraps each
 * message as an Error only when the sequence is enumerated.
 */
namespace Oskavel.Game.DevTools.Tools.Validation;

public static class ValidatorExt
{
    public static void AddResult(this List<ValidationResult> results, string title, string message, ValidationResultTypes type) =>
        results.Add(new ValidationResult(title, message, type));

    public static IEnumerable<ValidationResult> AsErrors(this IEnumerable<string> messages, string title) =>
        messages.Select(message => new ValidationResult(title, message, ValidationResultTypes.Error));
}
