-- The Harbour under the Harbour
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  for _, code in ipairs {EFFECT_ADD_ATTACK, EFFECT_ADD_DEFENSE} do
    c:RegisterEffect(Effect.Continuous{code = code, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function(m) return m:IsSetCard(0x1D3) end, value = 300})
  end
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_HAND, range = LOCATION_SZONE, count = 1, draws = 1, category = CATEGORY_DRAW,
    filter = function(card) return card:IsPreviousLocation(LOCATION_ONFIELD) end,
    operation = function(_, p)
      if Duel.Draw(p, 1) > 0 then Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) end
    end,
  })
end
