/*
 * Turns a list of unlocks into a sequence of cards that a caller can await. Build creates the
 * configured cards once and keeps them switched off; StartUnlockSequence stores the list and calls
 * NextStep, which is also what the button calls. NextStep raises the index and either lets
 * ShowStep bring up the next card or completes the task. The pending _completion is taken out of
 * its field before it is ended, so finishing, restarting and hiding cannot end the same task
 * twice.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>Presents unlocks one after another, each on the card of its kind, until the player has stepped through all of them.</summary>
public sealed class LevelResultUnlocksUI : UIElementBase
{
    public static readonly ITemplate<LevelResultUnlocksUI> Template = new UITemplate<LevelResultUnlocksUI>();

    private const float FadeDuration = 0.3f;

    /// <summary>In seconds, from the tap that leads to a card.</summary>
    private const float ContinueButtonDelay = 1;

    private readonly DelayedButton _continueDelay = new();
    private Group _contentCanvasGroup = null!;
    private Label _headerText = null!;
    private Image _unlockTypeImage = null!;
    private Button _continueButton = null!;
    private IReadOnlyList<BaseUnlockStateUI> _unlockStates = [];
    private IReadOnlyList<BaseUnlock> _unlocks = [];
    private TaskCompletionSource? _completion;
    private Tween? _stepSequence;
    private int _currentStep;

    /// <summary>
    /// The task completes when the last card has been left, and at once for an empty list. It is cancelled when another sequence
    /// starts or this part is hidden.
    /// </summary>
    public Task StartUnlockSequence(IReadOnlyList<BaseUnlock> unlocks)
    {
        // The running fade is killed before the list is replaced, since its callback reads
        // _unlocks and would otherwise show a card from the new list.
        Cancel();
        // Kept in a local because an empty list makes NextStep finish and clear the field before
        // the task is returned. The index starts at -1 since NextStep raises it before use.
        var completion = new TaskCompletionSource();
        (_completion, _unlocks, _currentStep) = (completion, unlocks, -1);
        NextStep();
        return completion.Task;
    }

    protected override void Build(UiNode root)
    {
        root.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (18, Align.Top));
        UiNode content = root.AddChild("Content");
        content.Add<ColumnLayout>(column => column.Align = Align.Top);
        _contentCanvasGroup = content.Add<Group>();
        UiNode header = content.AddRow("Header", spacing: 10);
        _unlockTypeImage = header.AddIcon("tile", 40);
        _headerText = header.AddText("", Theme.Current.Body with { Font = Font.Bold });

        UiNode cards = content.AddChild(new UiNode("Cards") { SizeDelta = new Vector2(ResultLooks.InnerWidth, 336) });
        // One card for each configured kind, reused for every unlock of that kind.
        _unlockStates = [.. ConfigAssets.Get<UIManagerConfig>().GetUISetConfiguration().UnlockCards.Select(card => card.Create(cards))];
        foreach (BaseUnlockStateUI card in _unlockStates)
            card.Object.SetActive(false);

        // The button's place is kept while it is away.
        ButtonStyle style = Theme.Current.Button with { Size = new Vector2(380, 84) };
        _continueButton = root.AddChild(new UiNode("Next card") { SizeDelta = style.Size }).AddButton(Localization.LocalizeCode("continue"), NextStep, style);
    }

    /// <summary>
    /// Without this a caller would wait forever for a card that can no longer be tapped.
    /// </summary>
    protected override void OnDisable() => Cancel();

    private void Cancel()
    {
        _stepSequence?.Kill();
        _continueDelay.Stop();
        // Comes last because cancelling can run the awaiting code right here, which should find
        // the tween and the delay already stopped.
        TakeCompletion()?.SetCanceled();
    }

    /// <summary>
    /// Gives the pending completion to the first caller and null to later ones. Ending a
    /// TaskCompletionSource a second time would throw.
    /// </summary>
    private TaskCompletionSource? TakeCompletion()
    {
        TaskCompletionSource? completion = _completion;
        _completion = null;
        return completion;
    }

    private void NextStep()
    {
        // Hidden on each step, so that a second tap cannot skip a card before it has been seen.
        _continueButton.Object.SetActive(false);
        // With three unlocks the index runs through 0, 1 and 2 for the cards, and the next tap
        // makes it 3 and completes the task.
        if (++_currentStep < _unlocks.Count)
            ShowStep(_currentStep);
        else
            TakeCompletion()?.SetResult();
    }

    private void ShowStep(int step)
    {
        // The delay runs alongside the fades. From the second card on they take 0.3 + 0.3 seconds,
        // so the button follows about 0.4 seconds after the new card is fully visible, unless the
        // old card's own hiding takes longer.
        _continueDelay.ShowAfter(ContinueButtonDelay, _continueButton);
        if (step == 0)
        {
            // At once, so that the part never shows without a card.
            _contentCanvasGroup.Alpha = 1;
            ShowCard(_unlocks[step]);
            return;
        }

        var sequence = new Sequence();
        // The card being left may bring its own hiding animation, which then plays together with
        // the fade. No matching card or no animation leaves just the fade.
        if (_unlockStates.FirstOrDefault(card => card.IsSupportedType(_unlocks[step - 1]))?.Hide() is { } hide)
            sequence.Append(hide);
        // The card is swapped between the two fades, while the content is fully transparent.
        _stepSequence = sequence
            .Join(_contentCanvasGroup.FadeTo(0, FadeDuration))
            .Append(() => ShowCard(_unlocks[step]))
            .Append(_contentCanvasGroup.FadeTo(1, FadeDuration))
            .TiedTo(this);
    }

    private void ShowCard(BaseUnlock unlock)
    {
        UnlocksManagerConfig config = Runtime.Current.World.Require<UnlocksManager>().Config;
        Sprite? sprite = config.GetUnlockTypeSprite(unlock.GetUnlockType());
        _unlockTypeImage.Object.SetActive(sprite != null);
        _unlockTypeImage.Sprite = sprite;
        // A plain sprite is tinted like the text, while any other is drawn in white to keep its
        // own colours.
        _unlockTypeImage.Color = sprite is { IsPlain: true } ? Theme.Current.Body.Color : Color.White;
        _headerText.Text = Localization.LocalizeCode(config.GetUnlockTypeTextKey(unlock.GetUnlockType()));
        foreach (BaseUnlockStateUI card in _unlockStates)
        {
            // Switches off the card of the previous kind in the same pass that switches on the
            // matching one.
            card.Object.SetActive(card.IsSupportedType(unlock));
            if (card.IsSupportedType(unlock))
                card.Setup(unlock);
        }

        // Sounds with the card itself, which for later cards is after the fade-out and not at the
        // tap.
        SoundManager.Instance.PlaySound(SoundPlacements.UI_POPUP_OPEN_STARTS);
    }
}
