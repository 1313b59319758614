using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Asks the player something. Only the confirm button gives true.</summary>
public sealed class ConfirmPopup : PopupWithDataAndResult<ConfirmPopupArgs, bool>
{
    private Button _applyButton = null!;
    private Image _iconImage = null!;
    private Label _messageLabel = null!;
    private Label _aditionalMessageLabel = null!;
    private Label _okButtonLabel = null!;
    private Label _cancelButtonLabel = null!;

    /// <summary>
    /// Whether the last opening was closed by the "no" button. Escape and every other way out give the same result, but leave
    /// this false.
    /// </summary>
    public bool IsCancelPressed { get; private set; }

    public override void SetData(ConfirmPopupArgs data)
    {
        IsCancelPressed = false;
        Title!.Text = data.TittleText;
        _messageLabel.Text = data.MessageText;
        _aditionalMessageLabel.Text = data.AdditionalMessageText;
        _aditionalMessageLabel.Object.SetActive(!string.IsNullOrWhiteSpace(data.AdditionalMessageText));
        _okButtonLabel.Text = data.OkButtonText;
        _cancelButtonLabel.Text = data.CancelButtonText;
        _iconImage.Sprite = data.IconSprite;
        _iconImage.Color = data.IconSprite is { IsPlain: true } ? Theme.Current.Accent : Color.White;
        _iconImage.Object.SetActive(data.IconSprite != null);
        CloseButton!.Object.SetActive(data.IsCancelable);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "", closes: false);
        _iconImage = card.AddIcon("question", 110);
        _messageLabel = card.AddText("");
        _aditionalMessageLabel = card.AddText("", Theme.Current.Small);

        UiNode buttons = card.AddRow("Buttons", spacing: 20);
        CloseButton = buttons.AddButton("-", style: Theme.Current.QuietButton);
        _applyButton = buttons.AddButton("-", () => CloseWithResult(true));
        (CloseButton.Object.Name, _applyButton.Object.Name) = ("No", "Yes");
        _cancelButtonLabel = CloseButton.Object.RequireInChildren<Label>();
        _okButtonLabel = _applyButton.Object.RequireInChildren<Label>();
        buttons.Add(new TextAutoSize { Labels = [_cancelButtonLabel, _okButtonLabel], Size = new Vec2(18, Theme.Current.Button.Text.Size) });
    }

    protected override void OnWake()
    {
        CloseButton!.Clicked.Subscribe(_ => IsCancelPressed |= IsOpen).AddTo(_compositeDisposable);
        base.OnWake();
    }

    protected override void OnOpenStart()
    {
        _applyButton.Object.SetActive(true);
        base.OnOpenStart();
    }

    /// <summary>The base would show the "no" button, which some questions don't have.</summary>
    protected override void OnOpenComplete()
    {
    }

    /// <summary>Both buttons keep their places until it is gone.</summary>
    protected override void OnCloseStart()
    {
        bool hadNo = CloseButton!.Object.ActiveSelf;
        base.OnCloseStart();
        CloseButton.Object.SetActive(hadNo);
    }
}
