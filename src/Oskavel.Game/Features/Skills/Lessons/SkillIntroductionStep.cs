using Oskavel.Engine.App;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>
/// Presents a skill's button in the first level that has it. The button is lit as long as it is spoken of, and a press answers at once:
/// the lesson then goes on with what the skill asks for. The first use is free.
/// </summary>
public abstract class SkillIntroductionStep(SkillTypes skillType, params string[] messages) : SkillTutorialStep(skillType)
{
    /// <summary>Long enough for the HUD to appear.</summary>
    private static readonly TimeSpan StartDelay = TimeSpan.FromSeconds(0.5);

    /// <summary>On an almost empty board there is nothing that a skill could do better than the player.</summary>
    private const int FewestTiles = 3;

    private Phase _phase;
    private bool _isUsed;

    private enum Phase
    {
        Presenting,

        /// <summary>The hint's tile is pending, or a tile to erase is being chosen.</summary>
        Using,

        Concluding,
    }

    /// <summary>Says how to go on after the press. A skill without one is used by the press alone.</summary>
    protected string PressedMessage { get; init; } = "";

    /// <summary>Comes in place of the last message once the skill has been used.</summary>
    protected string UsedMessage { get; init; } = "";

    // A press on an empty skill would ask for a recharge.
    public override bool CanStartStep() => IsButtonShown && Skill!.CanActivate() && _gridBehaviour.GameHexes.Count >= FewestTiles;

    protected override void OnInitializeStep() => StartOn(Observable.Merge(
            _gameManager.OnAfterGameStateChangedAsObservable().AsUnitObservable(),
            _skillsManager.Skills.Added.AsUnitObservable(),
            _gameManager.CreateMode.AsUnitObservable())
        .Where(_ => IsButtonShown)
        .Delay(StartDelay));

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        (_phase, _isUsed, TakesPresses) = (Phase.Presenting, false, true);
        Switches.Set("Gallery", false, _uiManager.SetGalleryButtonIsVisible);
        Switches.Set("Bonus view", false, _uiManager.SetBonusViewIsVisible);
        _gameManager.CreateMode.Skip(1).Subscribe(FollowUse).AddTo(_runDisposable);
        Skill!.UsagesCount.Skip(1).Take(1).Subscribe(_ => RefundUse()).AddTo(_runDisposable);
        Present();
        SayFrom(0);
    }

    private void Present()
    {
        SetBoardInput(false);
        LightButton();
    }

    /// <summary>The slots stay as they are, because the hint chooses among them.</summary>
    private void SetBoardInput(bool isOn)
    {
        Switches.SetViewInput(isOn);
        Switches.SetTileCreation(isOn);
    }

    private void SayFrom(int index)
    {
        if (_phase != Phase.Presenting)
            return;

        bool isLast = index == messages.Length - 1;
        Say(messages[index], TextBoxPosition.Up, then: isLast ? CompleteStep : () => After(MessagePause, () => SayFrom(index + 1)));
    }

    private void FollowUse(CreateModes mode)
    {
        if (mode == CreateModes.None)
            After(0, Conclude);
        else if (_phase == Phase.Presenting)
            GuideUse();
    }

    private void GuideUse()
    {
        (_phase, TakesPresses) = (Phase.Using, false); // The next use would no longer be free.
        HideBlackout();
        SetBoardInput(true);
        Runtime.Current.World.Find<OnScreenTextDisplayManager>()?.Hide(); // The eraser's own prompt says the same.
        Say(PressedMessage, TextBoxPosition.Up);
        if (_gridBehaviour.CurrentGameHex.Value is { } pending)
            BringIntoView(pending.GridPos);
    }

    private void Conclude()
    {
        // A pending tile is taken back for a moment when it is moved to another slot.
        if (_phase != Phase.Using || _gameManager.CreateMode.Value != CreateModes.None)
            return;

        _phase = Phase.Concluding;
        Present();
        Say(_isUsed ? UsedMessage : messages[^1], TextBoxPosition.Up, then: CompleteStep);
    }

    private void RefundUse()
    {
        _isUsed = true;
        Skill!.AddCharges(1);
        if (_phase == Phase.Presenting)
            CompleteStep();
    }
}
