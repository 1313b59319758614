using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.PublisherSdk.Vibration;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Ui.Screens.Settings;

/// <summary>The switches that the player can change at any time; each takes effect at once.</summary>
public sealed class SettingsPanel : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();

    /// <summary>Null where nothing can vibrate.</summary>
    public required ToggleButton? VibrationButton { get; init; }

    public required ToggleButton SoundButton { get; init; }

    public required ToggleButton MusicButton { get; init; }

    /// <summary>On for the high frame rate.</summary>
    public required ToggleButton FpsButton { get; init; }

    public static void AddTo(UiNode parent)
    {
        UiNode panel = parent.AddRow("Settings", spacing: 14);
        panel.Add(Create((icon, textCode) => AddToggle(panel, icon, textCode)));
    }

    /// <param name="addToggle">Builds one switch from its icon and the code of its name.</param>
    public static SettingsPanel Create(Func<string, string, ToggleButton> addToggle) => new()
    {
        SoundButton = addToggle("sound", "sound"),
        MusicButton = addToggle("music", "music"),
        VibrationButton = Haptics.Supported ? addToggle("vibration", "vibration") : null,
        FpsButton = addToggle("speed", "high_fps"),
    };

    protected override void OnStart()
    {
        if (VibrationButton != null)
            Bind(VibrationButton, GameKeys.VibrationDisabledKey, "HapticButton");
        Bind(SoundButton, GameKeys.SoundDisabledKey, "SoundButton");
        Bind(MusicButton, GameKeys.MusicDisabledKey, "MusicButton");
        Bind(FpsButton, GameKeys.LowFps, "FpsButton");
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    /// <summary>The stored value is inverted: true means off.</summary>
    private void Bind(ToggleButton toggle, string key, string element)
    {
        var isOff = GameModel.GetBoolParam(key, false);
        isOff.Subscribe(value => toggle.IsChecked = !value).AddTo(_compositeDisposable);
        toggle.Clicked.Subscribe(_ =>
        {
            GameModel.SetBoolParam(key, !isOff.Value);
            AnalyticsManager.Instance.TrackClick("Settings", element);
        }).AddTo(_compositeDisposable);
    }

    private static ToggleButton AddToggle(UiNode panel, string icon, string textCode)
    {
        UiNode place = panel.AddChild(new UiNode(textCode) { SizeDelta = new Vector2(118, 124) });
        UiNode button = place.AddChild("Switch").At(Align.Top, new Vector2(92));
        button.Add<Image>(catcher => catcher.Alpha = 0);
        Label name = place.AddText(Localization.LocalizeCode(textCode), Theme.Current.Small);
        name.Node.AlongBottom(26);
        (name.FitsRoom, name.Wraps) = (true, false);
        return button.Add<ToggleButton>(toggle =>
        {
            Theme.Current.ButtonMade?.Invoke(toggle);
            toggle.OnRoot = AddFace(button, "On", Theme.Current.Button, Color.White, icon);
            toggle.OffRoot = AddFace(button, "Off", Theme.Current.QuietButton, Theme.Current.QuietButton.Text.Color.WithAlpha(0.45f), icon);
        });
    }

    private static UiNode AddFace(UiNode button, string name, ButtonStyle style, Color iconColor, string icon)
    {
        UiNode face = button.AddPanel(style.Face, name).Node.Fill();
        face.AddIcon(icon, 44, iconColor).Node.AnchoredPosition = new Vector2(0, style.Face.Shape.Lip / 2);
        return face;
    }
}
