using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Monetization;

/// <summary>Makes every button whose click leads to <see cref="MonetizationManager.GetRewardedAsync"/>.</summary>
public static class RewardedButtons
{
    /// <summary>The mark of what is given for an advertisement, or for a ticket while the player has one.</summary>
    public static Sprite? Mark => Sprites.Get(Runtime.Current.World.Require<MonetizationManager>().HasSkipTicket ? "ticket" : "play");

    /// <summary>
    /// Adds a button with its <see cref="RewardedHandler"/>: it shows a ticket when a click spends one, and is locked while the
    /// place has no advertisement. It is named after its text, or "Watch".
    /// </summary>
    /// <param name="place">The place of the advertisement; <see cref="RewardedHandler.SetPlacement"/> changes it later.</param>
    /// <param name="onClick">Requests the reward and pays it; null when the caller subscribes to the button itself.</param>
    /// <param name="text">Shown in every state; null for a text that names the state.</param>
    /// <param name="icon">Shown unless a click spends a ticket.</param>
    public static Button AddRewardedButton(
        this UiNode parent, string place, Func<Task>? onClick, string? text = null, ButtonStyle? style = null, string icon = "play")
    {
        style ??= Theme.Current.Button;
        Button button = parent.AddButton(text ?? "", onClick == null ? null : () => TaskUtils.AvoidUnobserved(onClick()), style);
        button.Object.Name = text ?? "Watch";
        var face = (UiNode)button.Object.Children[0];
        SceneObject? commonText = face.Children.FirstOrDefault();
        var handler = new RewardedHandler
        {
            MainButton = button,
            StateConfigs = new Dictionary<RewardedHandler.States, SceneObject>
            {
                [RewardedHandler.States.Ads] = AddState("With an advertisement", icon, "watch"),
                [RewardedHandler.States.Skip] = AddState("With a ticket", "ticket", "use_ticket"),
                [RewardedHandler.States.AdsWaiting] = AddState("Not available", icon, "no_advertisement"),
            },
        };
        commonText?.MoveToFront();
        handler.SetPlacement(place);
        button.Object.Add(handler);
        return button;

        UiNode AddState(string name, string stateIcon, string textCode)
        {
            UiNode state = face.AddChild(name);
            state.Add<RowLayout>(row => (row.Align, row.Spacing) = (Align.Center, style.IconSize / 4));
            state.AddIcon(stateIcon, style.IconSize, style.Text.Color);
            if (text == null)
                state.AddText(Localization.LocalizeCode(textCode), style.Text).Wraps = false;
            return state;
        }
    }
}
