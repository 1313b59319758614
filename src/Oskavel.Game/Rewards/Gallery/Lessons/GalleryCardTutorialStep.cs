using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Window;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Lessons;

/// <summary>Leads from the map to the gallery's tab, and there to a card on which a reward waits. With no such card it is skipped for good.</summary>
public abstract class GalleryCardTutorialStep : TutorialStep
{
    private const float StartDelay = 0.25f;
    private const float ReadingSeconds = 3;

    /// <summary>The share of the window's height that a text box takes at the lower edge.</summary>
    private const float TextBoxShare = 0.2f;

    [Peer] protected AdvancedGalleryManager _advancedGalleryManager = null!;

    private readonly SerialDisposable _startTimer = new();
    [Peer] private MainMenuManager _mainMenuManager = null!;

    /// <summary>The text code of what is said on the map.</summary>
    protected abstract string StepMessageText { get; }

    /// <summary>The text code of what is said at the card.</summary>
    protected abstract string InGalleryStepMessageText { get; }

    /// <summary>The player has come far enough for the lesson.</summary>
    protected abstract bool IsDue { get; }

    private bool IsDueOnMap => _mainMenuManager.State.Value == MainMenuStates.Map && GalleryWindow.GalleryType == GalleryTypes.Advanced && IsDue;

    public override bool CanStartStep() => IsDueOnMap && FindTarget() != null;

    /// <summary>Null when no card has such a reward.</summary>
    protected abstract Target? FindTarget();

    protected override void OnInitializeStep()
    {
        _startTimer.AddTo(_compositeDisposable);
        On(_mainMenuManager.State, _ => Consider());
        On(_tutorialController.OnStepCompleteAsObservable(), _ => Consider());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        if (_uiManager.GetUiTarget(nameof(MainMenuStates.Gallery))?.GetRectTransform() is not { } tab || FindTarget() is not { } target)
        {
            CompleteStep();
            return;
        }

        GetAdvancedBlackout().Show([tab]);
        ShowTaps(Over(tab));
        Say(StepMessageText, TextBoxPosition.Up);
        _advancedGalleryManager.OnAfterInitialPageSetupAsObservable.Take(1).Subscribe(_ => GoTo(target)).AddTo(_runDisposable);
        _mainMenuManager.State.Skip(1).Where(static state => state != MainMenuStates.Gallery).Subscribe(_ => StopStep()).AddTo(_runDisposable);
    }

    private void Consider()
    {
        if (Started || !IsDueOnMap)
            return;

        if (FindTarget() == null)
            CompleteStep();
        else
            _startTimer.Disposable = Runtime.Current.Timers.After(StartDelay, TryToStartStep);
    }

    private void GoTo(Target target)
    {
        GetAdvancedBlackout().Hide();
        FallSilent();
        StopTaps();
        _advancedGalleryManager.ScrolledToView.Skip(1).WhereNotNull().Where(card => card.GetItemId() == target.CardId).Take(1)
            .Subscribe(card => PointAt((UiNode)card.Object))
            .AddTo(_runDisposable);
        _advancedGalleryManager.PendingUnlockRewards.CountChanged.Where(_ => !_advancedGalleryManager.HasPendingUnlockReward(target.RewardKey))
            .Subscribe(_ => CompleteStep())
            .AddTo(_runDisposable);
        _advancedGalleryManager.SwitchPageAndBiomeAndScrollToId(target.Page, target.CardId, target.Biome);
        _advancedGalleryManager.Model.SetAllFilters(true); // A filter could hide the card.
    }

    private void PointAt(UiNode card)
    {
        GetAdvancedBlackout().Show([card]);
        ShowTaps(Over(card));
        float roomBelow = _uiManager.UiWorldPosToViewPortPos(card.ToWorldPoint(new Vector3(0, card.Rect.Y, 0))).Y;
        Say(InGalleryStepMessageText, roomBelow < TextBoxShare ? TextBoxPosition.Up : TextBoxPosition.Bottom, CompleteStep, ReadingSeconds);
    }

    /// <param name="RewardKey">The key of the pending reward. Collecting it completes the step.</param>
    protected sealed record Target(GalleryPage Page, BiomeTypes Biome, string CardId, string RewardKey);
}
