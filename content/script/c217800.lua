-- Three Chimneys, One Smoke
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3, function(chosen) return chosen:Any(Card.IsLinkAttribute, ATTRIBUTE_FIRE) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = function(self) return 300 * #Duel.Find(Card.IsPointedAtBy, 0, LOCATION_MZONE, LOCATION_MZONE, nil, self) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED_BY_BATTLE, range = LOCATION_MZONE, any = true, must = true, category = CATEGORY_DAMAGE,
    operation = function(e)
      for m in e:GetEventCards():Each() do Duel.Damage(m:IsPreviousControler(0) and 0 or 1, 500) end
    end,
  })
end
