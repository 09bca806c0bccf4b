namespace Noxa;

/// <summary>An icon that is drawn anew in the frame after its product changed.</summary>
public abstract class BaseProductIcon : Component
{
    public ItemIcon.Type IconType;

    protected bool NeedUpdate;

    protected ItemIcon? CurrentItemIcon { get; private set; }

    public abstract void UpdateIcon();

    /// <summary>Hides itself when there is no picture for the name.</summary>
    protected void UpdateIconInternal(string name)
    {
        var template = Ui.IconData.Products.GetIcon(name);
        SceneObject.Active = template is not null;
        if (template is null)
        {
            Logger.LogError("Icon was not found!", this);
            return;
        }
        SceneObjectUtil.DestroyAllChildren(Transform);
        CurrentItemIcon = template.Instantiate(Transform).GetComponent<ItemIcon>();
        if (CurrentItemIcon is not null) CurrentItemIcon.IconType = IconType;
    }

    protected void UpdateIconAmountInternal(int amount)
    {
        if (CurrentItemIcon.IsAlive()) CurrentItemIcon.SetAmount(amount);
    }

    protected override void Update() => DrawNow();

    /// <summary>For those who want to change the new picture in this frame.</summary>
    public void DrawNow()
    {
        if (!NeedUpdate) return;
        NeedUpdate = false;
        UpdateIcon();
    }
}
