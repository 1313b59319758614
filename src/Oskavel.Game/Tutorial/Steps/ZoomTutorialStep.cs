using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;
using static Oskavel.Game.Core.QuendleExt;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Shows the wheel or the pinch, which the player can try at once, and then the buttons that do the same.</summary>
public sealed class ZoomTutorialStep : TutorialStep
{
    /// <summary>Seconds from the player's first zoom to the second message.</summary>
    private const float TimeToTry = 2;

    /// <summary>At either end of the zoom, one of the buttons can't be pressed. The view is brought so far from it.</summary>
    private const float LeastZoomLeft = 0.15f;

    private ZoomGesture _gesture = null!;

    public bool StepEnabled { get; init; } = true;

    /// <summary>The first level at which it applies, as the player counts.</summary>
    public int Level { get; init; } = 2;

    public int TilesPlaced { get; init; } = 5;

    /// <summary>A player who has zoomed this often is shown nothing.</summary>
    public int ZoomsCount { get; init; } = 4;

    public float BlackoutSize { get; init; } = 0.22f;

    public string PinchToZoomLocalizationCode { get; init; } = "tutorial_zoom";

    public string ButtonsToZoomLocalizationCode { get; init; } = "tutorial_zoom_buttons";

    /// <summary>In place of the text about the buttons, while the player has them switched off.</summary>
    public string NoButtonsLocalizationCode { get; init; } = "tutorial_zoom_no_buttons";

    public bool IsStepEnabled() => QuendleExt.Remote?.game_tutorial_zoom_enabled.IsOn() ?? StepEnabled;

    public int GetLevelToStart() => Remote?.game_tutorial_zoom_level ?? Level;

    public int GetPlacedTilesToStart() => Remote?.game_tutorial_zoom_tiles ?? TilesPlaced;

    public int GetZoomsCountToAutoComplete() => Remote?.game_tutorial_zoom_zooms_count ?? ZoomsCount;

    protected override bool IsLightForUse => true;

    public override bool CanStartStep() =>
        IsPlaying
        && IsStepEnabled()
        && _gameManager.Session.Value?.Id + 1 >= GetLevelToStart()
        && _gridBehaviour.GetPlacedTilesCount() >= GetPlacedTilesToStart();

    protected override void Build(UiNode visualRoot) => _gesture = ZoomGesture.Template.Create(visualRoot);

    protected override void OnInitializeStep() => StartOn(_gridBehaviour.OnGameHexPlacedAsObservable());

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        if (GameModel.GetIntParam(GameKeys.Camera.Game.ZoomsCount, 0).Value < GetZoomsCountToAutoComplete())
            ShowGesture();
        else
            CompleteStep();
    }

    private void ShowGesture()
    {
        _gesture.Show(_inputManager.UsesTouch);
        Highlight(() => Object.Position, 0);

        // Wheel and fingers have to reach the board, but a tap must not put a tile down in the dark.
        GetBlackout().Veil.TakesHits = false;
        Switches.SetTileCreation(false);
        Switches.SetCameraFocus(false);

        // What they try here must not keep the view from following the land.
        Switches.Set("Player's zoom", false, isOn => _cameraController.KeepsPlayersZoom = isOn);
        Say(PinchToZoomLocalizationCode, then: () => After(MessagePause, ShowButtons));
        _inputManager.OnZoomDeltaAsObservable().Take(1).Subscribe(_ =>
        {
            _gesture.Hide();
            HideBlackout();
            After(TimeToTry, () => GetTextBox().Continue());
        }).AddTo(_runDisposable);
    }

    private void ShowButtons()
    {
        _runDisposable.Clear();
        _gesture.Hide();
        if (Runtime.Current.World.Find<ZoomUI>() is not { VisualRoot.IsActive: true } buttons)
        {
            HideBlackout();
            Say(NoButtonsLocalizationCode, TextBoxPosition.Up, CompleteStep);
            return;
        }

        _cameraController.SetZoomSmooth(Math.Clamp(_cameraController.Zoom.Value, LeastZoomLeft, 1 - LeastZoomLeft), 0.5f);
        Func<Vector3> place = Over(buttons.GetUiPosition);
        Highlight(place, BlackoutSize);
        StartRoutine(Beckon(place)).AddTo(_runDisposable);
        foreach (Button button in buttons.Object.GetAllInChildren<Button>())
            button.Clicked.Subscribe(_ => GetTextBox().Continue()).AddTo(_runDisposable);
        Say(ButtonsToZoomLocalizationCode, TextBoxPosition.Up, CompleteStep);
    }

    /// <summary>The finger swings towards a place and back, on the side that faces the middle of the screen.</summary>
    private IEnumerator<Pause> Beckon(Func<Vector3> place)
    {
        const float Near = 50, Far = 130, Swing = 0.5f;
        int side = place().X < Object.Position.X ? 1 : -1;
        TutorialFinger finger = GetFinger();
        finger.Show(place(), side > 0 ? TutorialFingerDirection.Left : TutorialFingerDirection.Right);
        for (float time = 0; ; time += Runtime.Current.Clock.DeltaTime)
        {
            float distance = float.Lerp(Near, Far, 0.5f + 0.5f * MathF.Cos(MathF.PI * time / Swing));
            finger.SetPosition(place() + Vector3.UnitX * side * distance * Object.WorldScale.X);
            yield return Pause.Frame;
        }
    }
}
