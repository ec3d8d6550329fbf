// A face behind its frame: what stands out over the frame's cut corners is left away.
texture _ProfileFrameTex
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    vec4 frame = _ProfileFrameTex(place);
    vec2 side = abs(place - 0.5);
    float edge = max(max(side.x, side.y) - 0.46, side.x + side.y - 0.74);
    vec4 face = picture(uv) * (1.0 - smoothstep(-0.004, 0.004, edge));
    return (frame + face * (1.0 - frame.a)) * tint;
}
