/*
 * Writes a topic's localized name on a button and makes a click open the TutorialPopup with the
 * topic's type as its data.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Tutorial.Book;

/// <summary>Names a topic, and opens its pages.</summary>
public sealed class HelpPopupButton : Component
{
    private IDisposable? _clicks;

    public required Label ButtonName { get; init; }

    public required Button Button { get; init; }

    public void Init(TutorialPopupStepConfig stepConfig)
    {
        ButtonName.Text = Localization.LocalizeCode(stepConfig.StepName);
        // Ending the earlier subscription lets Init run again for another topic; otherwise one
        // click would open both.
        _clicks?.Dispose();
        _clicks = Button.Clicked.Subscribe(_ =>
            Runtime.Current.World.Require<PopupManager>().Open<TutorialPopup, TutorialPopupStepTypes>(stepConfig.StepType));
    }

    protected override void OnDestroy() => _clicks?.Dispose();
}
