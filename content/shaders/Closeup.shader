// A cut-out figure with a colored rim.
color _Color = #FFFFFF
float _Monochrome = 0
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    vec4 figure = picture(uv);
    vec2 reach = vec2(0.025, 0.0);
    float rim = max(max(picture(uv + reach).a, picture(uv - reach).a), max(picture(uv + reach.yx).a, picture(uv - reach.yx).a));
    vec4 seen = figure + vec4(_Color.rgb, 1.0) * rim * (1.0 - figure.a);
    return vec4(mix(seen.rgb, vec3(dot(seen.rgb, vec3(0.3, 0.59, 0.11))), _Monochrome), seen.a) * tint;
}
