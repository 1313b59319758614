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

/// <summary>Explains why the game goes on from a copy of the preferences file, or begins anew.</summary>
public sealed class DamagedStoreNotice : Component
{
    /// <summary>
    /// Holds the name of the damaged file, or nothing where none was left, until the player has closed the notice, which may be in a
    /// later run.
    /// </summary>
    private const string UnexplainedFileKey = "UnexplainedDamagedStore";

    /// <summary>Stored beside it when the game goes on from the copy.</summary>
    private const string IsFromCopyKey = "UnexplainedStoreCopy";

    private IDisposable? _waiting;

    private static Preferences Store => Runtime.Current.Preferences;

    protected override void OnStart()
    {
        if (Store.IsFromCopy || Store.DamagedFile != null)
            Store.SetText(UnexplainedFileKey, Path.GetFileName(Store.DamagedFile) ?? "");
        if (Store.IsFromCopy)
            Store.SetInt(IsFromCopyKey, 1);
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
        string text = Store.Has(IsFromCopyKey) ? "restored_store" : "damaged_store";
        string file = Store.GetText(UnexplainedFileKey);
        await popups.EnqueueOpen<ConfirmPopup, ConfirmPopupArgs>(new ConfirmPopupArgs
        {
            IconSprite = Sprites.Get("info"),
            TittleText = Localization.LocalizeCode($"{text}_title"),
            MessageText = Localization.LocalizeCode($"{text}_message"),
            AdditionalMessageText = file != "" ? Localization.LocalizeCode("damaged_store_kept", file) : "",
            OkButtonText = Localization.LocalizeCode("ok"),
        });
        // The wait also ends when the program does.
        if (GameModel.ApplicationIsQuitting)
            return;

        Store.Delete(UnexplainedFileKey);
        Store.Delete(IsFromCopyKey);
    }
}
