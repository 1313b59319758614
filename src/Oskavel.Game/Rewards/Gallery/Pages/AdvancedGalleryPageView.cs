using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>A page of the gallery: a list that fills its parent, scrolls, and follows the filters of the model.</summary>
public abstract class AdvancedGalleryPageView : UIElementBase
{
    /// <summary>The distance that a unit of the wheel scrolls at a sensitivity of 1.</summary>
    private const float WheelStep = 12;

    private Label _textNoFilters = null!;

    protected AdvancedGalleryManager Gallery { get; private set; } = null!;

    protected ScrollView List { get; private set; } = null!;

    protected UiNode ContentRoot => List.Content!;

    /// <summary>The page must be the model's current one.</summary>
    public virtual void Init()
    {
        AdvancedGalleryModel model = Gallery.Model;
        _textNoFilters.Text = Localization.LocalizeCode(Gallery.Config.GetPageConfig(model.Page.Value)?.TextNoFiltersLocalisationKey ?? "");
        model.GalleryScrollSensitivity.Subscribe(sensitivity => List.Sensitivity = WheelStep * sensitivity).AddTo(_compositeDisposable);
        model.GalleryScrollDeceleration.Subscribe(deceleration => List.Deceleration = deceleration).AddTo(_compositeDisposable);
        model.OnFiltersChangedAsObservable().Subscribe(_ => Filter()).AddTo(_compositeDisposable);
    }

    /// <summary>Ends the page for good; its owner then destroys it.</summary>
    public virtual void Deinit()
    {
        _compositeDisposable.Clear();
        Enabled = false;
    }

    protected override void Build(UiNode root)
    {
        Gallery = Runtime.Current.World.Require<AdvancedGalleryManager>();
        UiNode window = root.Fill().AddChild("List").Fill();
        window.Add<Image>(catcher => catcher.Alpha = 0); // Gaps between the cards can be pulled too.
        window.Add<Mask>();
        UiNode content = window.AddChild("Content").AlongTop(0);
        content.Add(new FlowLayout { Spacing = new Vector2(14), Padding = new Insets(8, 20, 8, 10), Align = Align.Top });
        content.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        List = window.Add<ScrollView>(view => view.Content = content);
        _textNoFilters = root.AddText("");
        _textNoFilters.Node.Fill(new Insets(40)).SetActive(false);
    }

    /// <summary>Shows the cards that the filters let through, and hides the others.</summary>
    protected abstract void Filter();

    protected void ShowNoFiltersText(bool isShown) => _textNoFilters.Object.SetActive(isShown);
}
