/*
 * Builds the bot's page from one settings object, which OnInit reads from the preferences before
 * AddContent fills the controls from it. Each control changes that object through Saving, which
 * then stores it whole. SwitchBot hands the same object to the bot it creates, so a change made on
 * the page reaches a running bot too. The bot's OnStopped event brings the switch back to off.
 */
using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Widgets;
using R3;
using static Oskavel.Game.DevTools.Menu.Widgets.DevMenuToggleButton;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>Edits and stores the bot's settings, and creates and stops the bot.</summary>
public sealed class AutoPlayDevMenu(Func<IEnumerable<BotMoves>> createMoves) : DevMenuContent
{
    private const string TabPath = "AI Bot Autoplay";
    /// <summary>
    /// Stored settings are found by this key, so another value would make the page start from
    /// defaults.
    /// </summary>
    private const string SettingsKey = "AutoplaySettings";

    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Yellow = new(1, 0.92156863f, 0.015686275f);
    private static readonly Color Green = new(0, 1, 0);

    private AutoPlaySettings _settings = null!;
    private DevMenuToggleButton _botSwitch = null!;
    /// <summary>
    /// May refer to a bot that has stopped or been destroyed, so its state is checked before use.
    /// </summary>
    private AutoPlay? _autoPlay;

    public override void AddContent()
    {
        _botSwitch = _devMenu.CreateSwitch("Enable Bot", _autoPlay is { IsStopped: false }, SwitchBot, TabPath);
        _devMenu.CreateSwitch("Start from map", _settings.StartFromMap, Saving<bool>(isOn => _settings.StartFromMap = isOn), TabPath);
        AddLevelInput("Start level", _settings.StartLevel, level => _settings.StartLevel = level);
        AddLevelInput("End level", _settings.EndLevel, level => _settings.EndLevel = level);
        // Without a call on creation, building the page doesn't store anything.
        _devMenu.CreateIntSlider(
            "Bot Intelligence Level", _settings.IntelligenceLevel, 0, AutoPlaySettings.IntelligenceMaxLevel,
            Saving<int>(level => _settings.IntelligenceLevel = level), invokeOnCreate: false, TabPath);
        _devMenu.CreateFloatSlider(
            "Camera Zoom Level", _settings.CameraZoomLevel, 0, 1,
            Saving<float>(zoom => _settings.CameraZoomLevel = zoom), invokeOnCreate: false, TabPath);
        AddAnswers();
    }

    protected override void OnInit()
    {
        _settings = Json.ReadOrDefault<AutoPlaySettings>(Runtime.Current.Preferences.GetText(SettingsKey), SettingsKey) ?? new();
        // The bot lives in the game scene and not in this page, so one may already be there.
        _autoPlay = FindObjectOfType<AutoPlay>();
    }

    private void AddAnswers()
    {
        AddStates(
            _settings.AutoGetUniq, state => _settings.AutoGetUniq = state,
            new("Get Uniq Tile", StateData.CustomText, "Stop") { ButtonColor = Red },
            new("Get Uniq Tile", StateData.CustomText, "Skip") { ButtonColor = Yellow },
            new("Get Uniq Tile", StateData.CustomText, "Get") { ButtonColor = Green });
        AddStates(
            _settings.AutoGetBonus, state => _settings.AutoGetBonus = state,
            new("Bonus Collection", StateData.Off, "OFF") { ButtonColor = Red },
            new("Bonus Collection ON", StateData.On, "ON") { ButtonColor = Green });
        // The number stored is the position in this list, so the order must match what AutoPlay
        // reads: 0 makes no choice in the level's reward popup, 1 answers false and 2 answers
        // true.
        AddStates(
            _settings.AutoGetLevelReward, state => _settings.AutoGetLevelReward = state,
            new("Level Reward Stop", StateData.CustomText) { ButtonColor = Red },
            new("Level Reward AutoGet", StateData.CustomText) { ButtonColor = Yellow },
            new("Level Reward AutoGet X2", StateData.CustomText) { ButtonColor = Green });
        // A yes-or-no setting is shown as position 0 or 1, and any position above 0 is read back
        // as true.
        AddStates(
            _settings.AutoGetReviveTiles ? 1 : 0, state => _settings.AutoGetReviveTiles = state > 0,
            new("Stop On No Tiles") { ButtonColor = Red },
            new("Auto Claim More Tiles", StateData.On) { ButtonColor = Green });
        AddStates(
            _settings.AutoConfirm ? 1 : 0, state => _settings.AutoConfirm = state > 0,
            new("Stop On Other") { ButtonColor = Red },
            new("Auto Confirm Other", StateData.On) { ButtonColor = Green });
    }

    private void AddStates(int state, Action<int> set, params StateData[] states) =>
        _devMenu.CreateToggleButton(states, state, Saving(set), TabPath);

    /// <summary>
    /// Text that is not a whole number, such as an empty field or one too large for an int, is
    /// ignored, and the setting keeps its last value.
    /// </summary>
    private void AddLevelInput(string label, int level, Action<int> set) =>
        _devMenu.CreateInput(label, ContentType.IntegerNumber, $"{level}", text =>
        {
            if (int.TryParse(text, CultureInfo.InvariantCulture, out int typed))
                Saving(set)(typed);
        }, TabPath);

    private void SwitchBot(bool isOn)
    {
        // This stops the old bot at once, so its OnStopped handler runs before a new bot exists.
        // Its object goes later, when a range has shown its report.
        if (_autoPlay.Alive())
            _autoPlay.StartSafeDestroy();
        if (!isOn)
            return;

        // The range is checked before a bot is created. The level limits don't matter when the bot
        // plays a single level, so they can't prevent that.
        if (_settings.StartFromMap && _settings.FindRangeFault() is { } fault)
        {
            _devMenu.ShowMessage(fault);
            _botSwitch.SetState(StateData.Off);
            return;
        }

        // The handler below uses this local variable, because the field may refer to a newer bot
        // by the time this one stops.
        AutoPlay bot = _autoPlay = AutoPlay.Create(_settings, createMoves());
        bot.OnStopped.Subscribe(_ =>
        {
            _botSwitch.SetState(StateData.Off);
            if (bot.Get<AutoPlayReporter>() == null) // Otherwise its report says so.
                _devMenu.ShowMessage("The bot has stopped.");
        }).AddTo(_compositeDisposable);
        _botSwitch.SetState(StateData.On); // An earlier bot that has just stopped has switched it off.
        SaveSettings();
    }

    /// <summary>
    /// The change comes first, because saving writes the settings object as it is at that moment.
    /// </summary>
    private Action<T> Saving<T>(Action<T> change) => value =>
    {
        change(value);
        SaveSettings();
    };

    private void SaveSettings() => Runtime.Current.Preferences.SetText(SettingsKey, Json.Write(_settings));
}
