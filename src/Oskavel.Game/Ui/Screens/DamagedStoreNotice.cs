using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Explains why the game begins anew after a damaged preferences file was set aside.</summary>
public sealed class DamagedStoreNotice : Component
{
    /// <summary>Holds the name of the damaged file until the player has closed the notice, which may be in a later run.</summary>
    private const string UnexplainedFileKey = "UnexplainedDamagedStore";

    private IDisposable? _waiting;

    private static Preferences Store => Runtime.Current.Preferences;

    protected override void OnStart()
    {
        if (Store.DamagedFile is { } path)
            Store.SetText(UnexplainedFileKey, Path.GetFileName(path));
        if (Store.Has(UnexplainedFileKey))
        {
            _waiting = Runtime.Current.World.Require<GameManager>().IsGameLoaded
                .Where(static isLoaded => isLoaded)
                .Take(1)
                .Subscribe(static _ => TaskUtils.AvoidUnobserved(Explain()));
        }
    }

    protected override void OnDestroy() => _waiting?.Dispose();

    private static async Task Explain()
    {
        PopupManager popups = Runtime.Current.World.Require<PopupManager>();
        await popups.EnqueueOpen<ConfirmPopup, ConfirmPopupArgs>(new ConfirmPopupArgs
        {
            IconSprite = Sprites.Get("info"),
            TittleText = Localization.LocalizeCode("damaged_store_title"),
            MessageText = Localization.LocalizeCode("damaged_store_message"),
            AdditionalMessageText = Localization.LocalizeCode("damaged_store_kept", Store.GetText(UnexplainedFileKey)),
            OkButtonText = Localization.LocalizeCode("ok"),
        });
        // The wait also ends when the program does.
        if (!GameModel.ApplicationIsQuitting)
            Store.Delete(UnexplainedFileKey);
    }
}
