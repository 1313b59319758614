using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Gives a button its action, wherever it stands. The press is counted for the element that it belongs to.</summary>
public abstract class PredefinedButtonBase : Component
{
    private UIElementBase? _uiElementOwner;
    private IDisposable? _taps;

    protected abstract string GetButtonName();

    protected abstract Button? GetButton();

    protected abstract Action? GetButtonAction();

    /// <summary>Overrides call the base first.</summary>
    protected override void OnWake()
    {
        _uiElementOwner = Object.GetInParents<UIElementBase>(includeInactive: true);
        if (GetButtonAction() is not { } action)
            return;

        _taps = GetButton()?.Clicked.Subscribe(_ =>
        {
            _uiElementOwner?.TrackButtonPressed(GetButtonName());
            action();
        });
    }

    /// <summary>Overrides call the base last.</summary>
    protected override void OnDestroy() => _taps?.Dispose();
}
