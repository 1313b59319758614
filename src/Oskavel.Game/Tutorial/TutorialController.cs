using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Tutorial;

/// <summary>Shows the player one step after the other.</summary>
public sealed class TutorialController : Component
{
    private readonly ReactiveValue<TutorialStep?> _currentStep = new();
    private readonly ReactiveValue<bool> _cancelButtonDisabled = new();
    private readonly ReactiveValue<bool> _confirmButtonDisable = new();

    /// <summary>Null between steps.</summary>
    public ReadOnlyReactiveValue<TutorialStep?> CurrentStep => _currentStep;

    /// <summary>A tile can't be taken back.</summary>
    public ReadOnlyReactiveValue<bool> CancelButtonDisabled => _cancelButtonDisabled;

    /// <summary>A tile can't be confirmed.</summary>
    public ReadOnlyReactiveValue<bool> ConfirmButtonDisable => _confirmButtonDisable;

    public void SetCancelButtonDisabled(bool isDisabled) => _cancelButtonDisabled.Value = isDisabled;

    public void SetCancelConfirmDisabled(bool isDisabled) => _confirmButtonDisable.Value = isDisabled;
}
