-- A Perfectly Honest Die
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DRAW, damageStep = true, possible = aux.Exists(Card.IsFaceup, LOCATION_MZONE),
    operation = function(_, p)
      local eyes = Duel.TossDice(p, 1)
      for m in Duel.Find(Card.IsFaceup, p, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_ADD_ATTACK, 100 * eyes) end
      if eyes == 6 then Duel.Draw(p, 1) end
    end,
  })
end
