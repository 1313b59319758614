/*
 * Supplies the base class with a button, a tracking name and an action that opens TPopup. From
 * waking until destruction it also copies SettingsButtonIsVisible into the button's
 * IsInteractable.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Opens a popup of the game itself. It can't be pressed while a tutorial disables the settings.</summary>
public abstract class PopupButton<TPopup> : PredefinedButtonBase
    where TPopup : Popup
{
    private readonly CompositeDisposable _disposable = new();

    /// <summary>
    /// Presses are counted under the concrete class name, such as "PauseButton", so renaming a
    /// subclass changes what is tracked.
    /// </summary>
    protected override string GetButtonName() => GetType().Name;

    protected override Button? GetButton() => Get<Button>();

    protected override Action GetButtonAction() => static () => Runtime.Current.World.Find<PopupManager>()?.Open<TPopup>();

    protected override void OnWake()
    {
        base.OnWake();
        Runtime.Current.World.Find<UIManager>()?.SettingsButtonIsVisible
            .Subscribe(isVisible => GetButton()?.IsInteractable = isVisible)
            .AddTo(_disposable);
    }

    protected override void OnDestroy()
    {
        _disposable.Dispose();
        base.OnDestroy();
    }
}
