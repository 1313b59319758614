/*
 * Offers a button for each topic in the tutorial config and hides those the player has not
 * reached. Build makes the buttons and keeps each with its topic in _topics; OnOpenStart goes
 * through that list to show or hide them, while a HelpPopupButton on each handles name and click.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tutorial.Book;

/// <summary>Lists the topics of the <see cref="TutorialPopup"/> that the player has come to.</summary>
public sealed class HelpPopup : Popup
{
    private readonly List<(TutorialPopupStepConfig Topic, SceneObject Button)> _topics = [];

    public HelpPopup() => Prewarm = false;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("help"), width: 480);
        ButtonStyle style = Theme.Current.QuietButton with { Size = new Vector2(360, 76) };
        foreach (TutorialPopupStepConfig topic in ConfigAssets.Get<TutorialPopupConfig>().StepsList)
        {
            // The dash only fills the label until Init writes the topic's localized name.
            Button button = card.AddButton("-", style: style);
            button.Object.Add(new HelpPopupButton { ButtonName = button.Object.RequireInChildren<Label>(), Button = button }).Init(topic);
            _topics.Add((topic, button.Object));
        }
    }

    protected override void OnOpenStart()
    {
        // Checked on opening, not in Build, because progress can grow in between. The limit itself
        // counts: a topic known from 3 is hidden at 2 and shown at 3.
        foreach ((TutorialPopupStepConfig topic, SceneObject button) in _topics)
            button.SetActive(GameModel.Progress >= topic.KnownFromProgress);
        base.OnOpenStart();
    }
}
