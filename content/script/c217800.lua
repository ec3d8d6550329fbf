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
    target = function(e) -- wherever the fallen go meanwhile
      for m in e:GetEventCards():Each() do e:SetLabel(e:GetLabel() | (m:IsPreviousControler(0) and 1 or 2)) end
    end,
    operation = function(e)
      for player = 0, 1 do if e:GetLabel() >> player & 1 ~= 0 then Duel.Damage(player, 500) end end
    end,
  })
end
