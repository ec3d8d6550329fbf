// Metal let into cloth. The picture "Relief" holds the slope (red: across, green: up) and where there is metal (blue).
lit
texture Relief
float Smooth = 0.6
float Depth = 1
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) { return picture(uv) * tint; }
vec4 finish(vec2 uv) {
    vec4 relief = Relief(uv);
    return vec4((relief.xy * 2.0 - 1.0) * Depth, relief.z, mix(0.08, Smooth, relief.z));
}
