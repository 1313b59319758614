using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>A lesson about one skill and its button.</summary>
public abstract class SkillTutorialStep(SkillTypes skillType) : TutorialStep
{
    private const float ButtonHoleSize = 0.15f;

    [Peer] protected SkillsManager _skillsManager = null!;

    /// <summary>Null while the player doesn't have it.</summary>
    protected SkillBase? Skill => _skillsManager.GetSkill(skillType);

    /// <summary>Null without a button.</summary>
    protected Func<Vector3>? ButtonPlace =>
        Runtime.Current.World.Find<SkillsUIPanel>(includeInactive: true)?.GetSkillButton(skillType) is { } button ? Over(button.GetUiPos) : null;

    /// <summary>The buttons are hidden while a tile is pending.</summary>
    protected bool IsButtonShown => IsPlaying && Skill != null && _gameManager.CreateMode.Value == CreateModes.None;

    /// <summary>Whether a press uses the skill while the step runs. Else it only continues the message.</summary>
    protected bool TakesPresses { get; set; }

    protected override bool IsLightForUse => TakesPresses;

    public bool TakesPressesOn(SkillTypes type) => TakesPresses && type == skillType;

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        TakesPresses = false;
        SetButtonVisible(true);
        _skillsManager.Skills.Cleared.Subscribe(_ => TryToStopStep()).AddTo(_runDisposable);
    }

    protected bool IsMatch(HexConnection connection) =>
        connection.IsNeighbourHasSameCover || _gameManager.Config.IsCoverMatchWithAllTypes(connection.NeighborTriCell.CoverType);

    protected void SetButtonVisible(bool isVisible) => Switches.SetSkillButton(skillType, isVisible);

    /// <summary>Lets the finger tap the button, which takes presses from now on.</summary>
    protected void AskToPress(string code)
    {
        TakesPresses = true;
        PointAtButton();
        Say(code, TextBoxPosition.Up);
    }

    /// <summary>Speaks of what is lit, and then lets the finger tap the button.</summary>
    protected void ExplainAndAskToPress(string explanation, string request) => Say(explanation, TextBoxPosition.Up, then: () => After(MessagePause, () =>
    {
        HideBlackout();
        AskToPress(request);
    }));

    /// <summary>Darkens the screen around the button.</summary>
    protected void LightButton()
    {
        if (ButtonPlace is { } place)
            Highlight(place, ButtonHoleSize);
    }

    /// <summary>Falls silent, and lets the next lesson begin only when the stashed tile is back in the hand: it may be about the hand's tile.</summary>
    protected void CompleteAfterReturn(StashSkill stash)
    {
        StopTaps();
        HideBlackout();
        FallSilent();
        After(stash.TransitionTime, CompleteStep);
    }

    protected void PointAtButton()
    {
        if (ButtonPlace is { } place)
            ShowTaps(place);
    }
}
