/*
 * Paints the layers of one image request onto one surface and returns the pixels. Each layer's SVG
 * text is recoloured and parsed anew, then librsvg draws the named group in its place within the
 * requested area. Every call makes its own surface, context and handles.
 */
#include "Renderer.h"

#include <cmath>
#include <librsvg/rsvg.h>
#include <memory>

namespace
{
struct Release
{
    void operator()(RsvgHandle* handle) const { g_object_unref(handle); }
    void operator()(cairo_surface_t* surface) const { cairo_surface_destroy(surface); }
    void operator()(cairo_t* context) const { cairo_destroy(context); }
    void operator()(GError* error) const { g_error_free(error); }
};

[[noreturn]] void Fail(const Drawing& drawing, GError* error)
{
    // Takes over the error, which may be null, and frees it once the message has been copied into
    // the exception.
    const std::unique_ptr<GError, Release> owner(error);
    throw std::runtime_error(drawing.FileName() + ": " + (error ? error->message : "can't be drawn"));
}

void Draw(cairo_t* context, const ImageRequest::Layer& layer, const Drawing::Box& area, double scale)
{
    const Drawing& drawing = *layer.drawing;
    const std::string svg = drawing.Svg(layer.swaps);
    GError* error = nullptr;
    const std::unique_ptr<RsvgHandle, Release> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error));
    if (!handle)
        Fail(drawing, error);

    const Drawing::Box& box = drawing.ViewBox();
    // Where the whole drawing would lie, even for a single part. With box.left 0, area.left 42 and
    // scale 2 it starts at -84, so the left edge of the area falls on pixel 0.
    const RsvgRectangle place{(box.left - area.left) * scale, (box.top - area.top) * scale, box.width * scale,
                              box.height * scale};
    const std::string id = "#" + layer.part;
    if (!rsvg_handle_render_layer(handle.get(), context, layer.part.empty() ? nullptr : id.c_str(), &place, &error))
        Fail(drawing, error);
}
}

Image Render(const ImageRequest& request, double scale)
{
    Image image(static_cast<int>(std::lround(request.area.width * scale)),
                static_cast<int>(std::lround(request.area.height * scale)));
    // Cairo writes straight into image.pixels, which have its own format. So image must outlive
    // the surface, and the flush below must come before the pixels are read.
    const std::unique_ptr<cairo_surface_t, Release> surface(
        cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(image.pixels.data()), CAIRO_FORMAT_ARGB32,
                                            image.width, image.height, image.width * 4));
    const std::unique_ptr<cairo_t, Release> context(cairo_create(surface.get()));
    for (const ImageRequest::Layer& layer : request.layers)
        Draw(context.get(), layer, request.area, scale);
    cairo_surface_flush(surface.get());

    return request.whole ? image : Trim(image);
}
