using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.DevTools.Menu.Popups;

/// <summary>A modal card of the developer tools that answers yes or no. It is made for one showing.</summary>
public abstract class DevPopupBase : Component, ITakesBackKey
{
    private UiNode _visualRoot = null!;
    private TaskCompletionSource<bool>? _completionSource;

    /// <summary>The card's width. An upright window has room for 690.</summary>
    protected virtual float Width => 560;

    public static ITemplate<T> TemplateOf<T>()
        where T : DevPopupBase, new() => NodeTemplate.Of(typeof(T).Name, root =>
    {
        T popup = root.Fill().Add<T>();
        popup._visualRoot = root.AddChild("Veil").Fill();
        popup._visualRoot.Add<Image>(veil => veil.Color = Color.Black.WithAlpha(0.5f));
        popup._visualRoot.SetActive(false);
        UiNode card = popup._visualRoot.AddPanel(DevLooks.Panel, "Card").Node.At(Align.Center, new Vector2(popup.Width, 0));
        card.AsColumn(new Insets(20), spacing: 14).Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        popup.Build(card);
        return popup;
    });

    public async Task<bool> Show(DevPopupArgs args)
    {
        _completionSource = new TaskCompletionSource<bool>();
        OnPopupShow(args);
        _visualRoot.SetActive(true);
        bool result = await _completionSource.Task;
        _visualRoot.SetActive(false);
        return result;
    }

    // It waits for one of its buttons, and nothing behind it may take the key meanwhile.
    bool ITakesBackKey.TakeBackKey() => true;

    /// <summary>Adds the popup's parts to its card: a column that is as high as they are.</summary>
    protected abstract void Build(UiNode card);

    /// <summary>Fills the popup from its record.</summary>
    protected abstract void OnPopupShow(DevPopupArgs args);

    /// <summary>Ends the showing with an answer. A second answer is ignored.</summary>
    protected void SetResult(bool result) => _completionSource?.TrySetResult(result);

    /// <summary>Adds a button that answers to a row. The buttons of a row share its width.</summary>
    protected Button AddAnswer(UiNode row, string text, bool result)
    {
        Button button = row.AddButton(text, () => SetResult(result), result ? DevLooks.MainButton : DevLooks.Button);
        button.Node.Stretch();
        return button;
    }
}
