using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework.ViewManager;
using R3;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>
/// A window that grows over the game and is opened by its type. A new one is a class in one file, and a line in the list of
/// its feature (<see cref="Features.Feature.Popups"/>). It is made once and opened many times: what it is opened with comes anew through
/// <c>SetData</c>, and its result leaves through <c>CloseWithResult</c>.
/// </summary>
/// <example>
/// <code>
/// public sealed class LeavePopup : PopupWithDataAndResult&lt;LeavePopupArgs, bool&gt;
/// {
///     private Label _question = null!;
///
///     protected override void Build(UiNode root)
///     {
///         UiNode card = AddCard(root, "Leaving");
///         _question = card.AddText("");
///         card.AddButton("Leave", () => CloseWithResult(true));
///     }
///
///     public override void SetData(LeavePopupArgs data) => _question.Text = data.Question;
/// }
///
/// // Anywhere in the game. The close button, which Escape presses too, and every other way out return false.
/// bool leaves = await _popupManager.OpenWithDataAndResult&lt;LeavePopup, LeavePopupArgs, bool&gt;(args)!.WaitForResult();
/// </code>
/// </example>
public abstract partial class Popup : View
{
    private const float ScaleDuration = 0.3f;

    /// <summary>Closes the popup without a result. It shows while the popup is open and at rest.</summary>
    protected Button? CloseButton;

    /// <summary>Made when the game starts, else when it is first opened.</summary>
    public bool Prewarm { get; protected init; } = true;

    public UiNode RectTransform => (UiNode)Object;

    protected SoundPlacements OpenStarts { get; init; } = SoundPlacements.UI_POPUP_OPEN_STARTS;

    protected SoundPlacements CloseStarts { get; init; } = SoundPlacements.UI_POPUP_CLOSE_STARTS;

    /// <summary>
    /// The button that the back key presses. While the player can't press it, or where it is null, the key does nothing. Players press
    /// that key by habit, so name only a button that gives up nothing they have built, earned or paid for.
    /// </summary>
    protected internal virtual Button? WayOut => CloseButton;

    /// <summary>Whether the status bar stays while this popup is open, so that the player sees the wallet.</summary>
    protected internal virtual bool KeepsStatusBar => false;

    /// <summary>
    /// Whether it stays when the level ends over which it was opened, or is left. For what has to do with the player and not with the
    /// level, such as a purchase.
    /// </summary>
    protected internal virtual bool OutlivesLevel => false;

    /// <summary>What the player can pay with here: its counter stays bright over the popup. Null where nothing is sold.</summary>
    protected internal virtual GameResourceTypes? PaysWith => null;

    protected override void OnWake()
    {
        base.OnWake();
        CloseButton?.Clicked.Subscribe(_ => BackPressed()).AddTo(_compositeDisposable);
    }

    protected override void OnOpenStart() => SoundManager.Instance.PlaySound(OpenStarts);

    protected override void OnOpenComplete()
    {
        if (CloseButton is { Object.ActiveSelf: false })
            CloseButton.Appear();
    }

    protected override void OnCloseStart()
    {
        _wayOut.Stop();
        CloseButton?.Object.SetActive(false);
        SoundManager.Instance.PlaySound(CloseStarts);
    }

    protected override async Task PlayOpenAnimation()
    {
        Object.LocalScale = Vector3.Zero;
        await Object.ScaleTo(1f, ScaleDuration).Ease(Ease.OutBack).OnRealTime();
    }

    protected override async Task PlayCloseAnimation() =>
        await Object.ScaleTo(0f, ScaleDuration).Ease(Ease.InBack).OnRealTime();

    /// <summary>Closes the popup without a result.</summary>
    protected void BackPressed()
    {
        TrackButtonPressed("back");
        Close();
    }
}
