/*
 * Hosts one gallery, advanced or simple, and passes the window's activation and deactivation on to
 * it. The choice is made in Build, so a later change of the setting doesn't replace the gallery of
 * a window that is already built.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Simple;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.MainMenu;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>The main menu's window for what the player has collected. A remote setting chooses its gallery.</summary>
public sealed class GalleryWindow : MainMenuWindow
{
    private GalleryBase _gallery = null!;

    public static GalleryTypes GalleryType => AdvancedGalleryConfig.IsInUse ? GalleryTypes.Advanced : GalleryTypes.Simple;

    /// <summary>
    /// The gallery answers this, so it can't be read before Build has run.
    /// </summary>
    public override bool HasCustomHeader => _gallery.HasCustomHeader;

    public override MainMenuStates GetWindowType() => MainMenuStates.Gallery;

    protected override void Build(UiNode root)
    {
        root.Fill();
        AddBackdrop(root);
        _gallery = GalleryType == GalleryTypes.Advanced ? new UITemplate<AdvancedGallery>().Create(root) : new UITemplate<SimpleGallery>().Create(root);
    }

    protected override void OnActivate() => _gallery.Activate();

    protected override void OnDeactivate() => _gallery.Deactivate();
}
