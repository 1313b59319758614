/*
 * Adds HUD switches and two gallery number fields to the UI tab. Starting values are read once,
 * when the content is added, so later changes made elsewhere do not move the switches. Rows for
 * the control buttons and the gallery appear only if their managers are found at that moment.
 */
using System.Globalization;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Shows and hides parts of the HUD.</summary>
public sealed class UIDevMenuContent : DevMenuContent
{
    private const string TabName = "UI";

    private static readonly SkillTypes[] Skills = [SkillTypes.Eraser, SkillTypes.Stash, SkillTypes.Hint];

    public override void AddContent()
    {
        // The targets are looked up at each flip, so the switch also reaches a TargetsUI that
        // appeared after the menu was built.
        _devMenu.CreateSwitch("Show Targets UI", isOn: false, isOn => FindObjectOfType<TargetsUI>()?.IsVisible = isOn, TabName);

        UIManager? ui = FindObjectOfType<UIManager>();
        _devMenu.CreateSwitch(
            "Skill Buttons Show",
            ui != null && Skills.All(ui.GetSkillVisibleState),
            isOn => Array.ForEach(Skills, skill => ui?.SetSkillVisible(skill, isOn)),
            TabName);

        if (FindObjectOfType<GameManager>() is { } game)
        {
            const string Key = GameKeys.ControlsButtonsEnabled;
            bool areVisible = GameModel.GetBoolParam(Key, game.Config.UIControlsEnabledByDefault).Value;
            _devMenu.CreateSwitch("Control Buttons Visible", areVisible, isOn => GameModel.SetBoolParam(Key, isOn), TabName);
        }

        if (FindObjectOfType<AdvancedGalleryManager>()?.Model is { } gallery)
        {
            AddNumber("Gallery scroll sensitivity", gallery.GalleryScrollSensitivity);
            AddNumber("Gallery scroll deceleration", gallery.GalleryScrollDeceleration);
        }
    }

    private void AddNumber(string label, ReactiveValue<float> value) =>
        _devMenu.CreateInputButton(label, "Set", ContentType.DecimalNumber, value.Value.ToString(CultureInfo.InvariantCulture), text =>
        {
            // Text that is not a number leaves the value as it was. Reading and writing both use
            // the invariant culture, so 0.5 has a point on every system.
            if (float.TryParse(text, CultureInfo.InvariantCulture, out float number))
                value.Value = number;
        }, TabName);
}
