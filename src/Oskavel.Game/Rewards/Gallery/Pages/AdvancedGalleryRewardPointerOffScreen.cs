using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>Points to a reward that has been scrolled out of view. Its page places it, turns it and switches it on and off.</summary>
public sealed class AdvancedGalleryRewardPointerOffScreen() : TargetPointerBase(DisplayTypes.OffScreen)
{
    public static readonly ITemplate<AdvancedGalleryRewardPointerOffScreen> Template = new UITemplate<AdvancedGalleryRewardPointerOffScreen>();

    public Button Button { get; private set; } = null!;

    /// <summary>The id of the card that it points to; empty while there is none.</summary>
    public string ItemId { get; set; } = "";

    protected override void Build(UiNode root)
    {
        Image face = AddPin();
        face.TakesHits = true;
        face.Node.AddIcon("gem", 40);
        Button = root.Add<Button>(button => Theme.Current.ButtonMade?.Invoke(button));
    }

    protected override void OnWake()
    {
        base.OnWake();
        SetOffscreen(true);
    }
}
