using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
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
    /// <summary>The face of a button whose click spends a ticket; the pale one is for dark letters.</summary>
    public static readonly Color TicketFace = Color.Parse("A06BD8"), PaleTicketFace = Color.Parse("EEDFFA");

    /// <summary>Marks what is given for an advertisement, or for a ticket while the player has one.</summary>
    /// <param name="disc">A coloured disc around the icon.</param>
    public static void ShowMark(UiNode disc, Image icon)
    {
        bool takesTicket = Runtime.Current.World.Require<MonetizationManager>().HasSkipTicket;
        icon.Sprite = Sprites.Get(takesTicket ? "ticket" : "play");
        disc.Require<Image>().Color = takesTicket ? TicketFace : Theme.Current.BrightAccent;
    }

    /// <summary>
    /// Adds a button with its <see cref="RewardedHandler"/>: it shows a ticket and has another colour when a click spends one, and
    /// is locked while the place has no advertisement. It is named after its text, or "Watch".
    /// </summary>
    /// <param name="place">The place of the advertisement; <see cref="RewardedHandler.SetPlacement"/> changes it later.</param>
    /// <param name="onClick">Requests the reward and pays it; null when the caller subscribes to the button itself.</param>
    /// <param name="text">Shown in every state; null for a text that names the state.</param>
    public static Button AddRewardedButton(
        this UiNode parent, string place, Func<Task>? onClick, string? text = null, ButtonStyle? style = null)
    {
        style ??= Theme.Current.Button;
        Button button = parent.AddButton(text ?? "", onClick == null ? null : () => TaskUtils.AvoidUnobserved(onClick()), style);
        button.Object.Name = text ?? "Watch";
        var face = (UiNode)button.Object.Children[0];
        SceneObject? commonText = face.Children.FirstOrDefault();
        var handler = new RewardedHandler
        {
            MainButton = button,
            Face = button.Require<Image>(),
            TicketFace = style.Face.Color == Theme.Current.QuietButton.Face.Color ? PaleTicketFace : TicketFace,
            StateConfigs = new Dictionary<RewardedHandler.States, SceneObject>
            {
                [RewardedHandler.States.Ads] = AddState("With an advertisement", "play", "watch"),
                [RewardedHandler.States.Skip] = AddState("With a ticket", "ticket", "use_ticket"),
                [RewardedHandler.States.AdsWaiting] = AddState("Not available", "play", "no_advertisement"),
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
