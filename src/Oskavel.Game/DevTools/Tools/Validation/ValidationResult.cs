namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>One problem of the content or the settings.</summary>
/// <param name="Tittle">The kind of problem, in a few words.</param>
/// <param name="Message">Where it is; may be null.</param>
public sealed record ValidationResult(string Tittle, string? Message, ValidationResultTypes ResultType)
{
    public ValidationResult(string tittle, ValidationResultTypes resultType)
        : this(tittle, null, resultType)
    {
    }

    public override string ToString() => $"{ResultType}: {Tittle}. {Message}";
}
